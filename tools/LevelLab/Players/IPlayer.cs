namespace Pelorin.LevelLab.Players;

/// <summary>A way to play: says which piece to tap next. Never asked when nothing on the board can be tapped.</summary>
internal interface IPlayer
{
    BubblePosition Choose(LevelPlay play);
}
