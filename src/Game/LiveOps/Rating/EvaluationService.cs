namespace Pelorin.Manager;

public sealed class EvaluationService : Component, IService;
