namespace Pelorin.CutscenePacker;

/// <summary>One command of a cutscene and the line that it comes from.</summary>
internal sealed record Step(int Line, string Name, BaseCmdData Data);
