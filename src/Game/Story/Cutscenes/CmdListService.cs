namespace Assets.Scripts.Overworld.CutsceneCMDs.Commands;

public sealed class CmdListService : Component, IService;
