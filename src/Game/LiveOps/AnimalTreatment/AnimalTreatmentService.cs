namespace Pelorin.AnimalTreatment;

public sealed class AnimalTreatmentService : Component, IService;
