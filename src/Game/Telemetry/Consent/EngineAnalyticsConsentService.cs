namespace Pelorin.Manager;

public sealed class EngineAnalyticsConsentService : Component, IService;
