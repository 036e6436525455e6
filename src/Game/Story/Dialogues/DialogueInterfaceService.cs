namespace Pelorin.Overworld.Dialogues.UInterface;

public sealed class DialogueInterfaceService : Component, IService;
