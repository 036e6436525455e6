namespace Pelorin.StoryChallenges;

public sealed class StoryChallengeService : Component, IService;
