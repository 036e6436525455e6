namespace Vostrel.Services;

/// <summary>What an initialisation pass shows its progress on.</summary>
public interface ILoadingScreen
{
    string Message { set; }

    /// <summary>From 0 to 1.</summary>
    float Progress { set; }

    string? LoadingScreenTip { get; set; }

    void Show();

    void Hide();

    /// <summary>Translations have arrived: the screen can show its own texts.</summary>
    void InitLoca();
}
