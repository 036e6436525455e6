namespace Vostrel.Engine.Web;

/// <summary>What a server said, with the body as it came, also when it is compressed.</summary>
public sealed record WebAnswer(int Status, byte[] Body);
