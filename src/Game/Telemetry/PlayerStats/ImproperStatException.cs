namespace Vostrel.Services.PlayerStats;

/// <summary>"Anything" stands for many things at once, and can't be counted.</summary>
public sealed class ImproperStatException() : Exception("The submitted stat has unspecific identifiers!");
