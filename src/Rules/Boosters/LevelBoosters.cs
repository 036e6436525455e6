namespace Pelorin.BubbleMinigame.Rules;

/// <summary>The player's tools: which piece each can be used on, and what it does there.</summary>
internal sealed class LevelBoosters(LevelState state, Hammer hammer, ColorBangBooster colorBang, CrystalBall crystalBall)
{
    public bool CanUse(BoosterType booster, Piece piece) => !state.PreGameHasBeenWon && booster switch
    {
        BoosterType.Hammer => hammer.CanStrike(piece),
        BoosterType.ColorBang => piece.Type.IsPlain || piece.Type.IsPowerup,
        BoosterType.CrystalBall => piece.Type.IsPlain,
        _ => false,
    };

    /// <summary>Brings a lost level back, too. Answers whether powerups went off in a chain.</summary>
    public bool Use(BoosterType booster, Piece piece)
    {
        state.GameOver = false;
        switch (booster)
        {
            case BoosterType.Hammer:
                hammer.Strike(piece);
                return false;
            case BoosterType.ColorBang:
                return colorBang.Use(piece);
            default:
                crystalBall.Use();
                return false;
        }
    }
}
