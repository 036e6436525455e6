namespace Pelorin.Manager;

public sealed class FirebaseService : Component, IService;
