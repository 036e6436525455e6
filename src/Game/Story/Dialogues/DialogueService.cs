namespace Pelorin.Overworld.Dialogues;

public sealed class DialogueService : Component, IService;
