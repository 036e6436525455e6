namespace Vostrel.Services.News;

/// <summary>How often players see the news.</summary>
public enum ShowFrequency
{
    DoNotShow = 0,
    OncePerDay = 1,
    OncePerSession = 2,

    /// <summary>Each time that there is a moment for them.</summary>
    EveryMainScene = 3,
}
