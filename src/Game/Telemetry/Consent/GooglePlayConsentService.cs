namespace Pelorin.Manager;

public sealed class GooglePlayConsentService : Component, IService;
