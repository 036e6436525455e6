namespace Pelorin.Overworld.Storylines;

public sealed class StorylineService : Component, IService;
