namespace Assets.Scripts.Overworld.CutsceneCMDs.Struct;

/// <summary>A command of a cutscene: its name, and its settings as JSON.</summary>
public readonly record struct CMDConfigStruct(string CmdName, string CmdDataJson);
