namespace Vostrel.Engine.Film;

/// <summary>A picture by its key, shown from this time on until the next one's.</summary>
public readonly record struct FilmStill(float StartSeconds, string Picture);
