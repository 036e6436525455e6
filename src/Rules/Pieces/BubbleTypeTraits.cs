namespace Pelorin.BubbleMinigame.Rules;

/// <summary>What the kinds of piece have in common.</summary>
public static class BubbleTypeTraits
{
    extension(BubbleType type)
    {
        public bool IsPowerup =>
            type is BubbleType.Dynamite or BubbleType.ColorBang or BubbleType.CrossColorChanger or BubbleType.ColorBomb;

        /// <summary>Chained to its cell: it never falls, and pieces above rest on it.</summary>
        public bool IsFixed =>
            type is BubbleType.Blocker or BubbleType.CrystalBlocker or BubbleType.DiamondBlocker or BubbleType.SoapBubble
                or BubbleType.FlowerPot or BubbleType.Generator or BubbleType.PadlockBlocker;

        /// <summary>Counts towards the size of a group and can be tapped.</summary>
        public bool IsPlain => type is BubbleType.Normal or BubbleType.SoapBubble;

        /// <summary>Links up with neighbours of its own colour.</summary>
        public bool LinksByColor => type is BubbleType.Normal or BubbleType.SoapBubble or BubbleType.CrystalBlocker;

        /// <summary>Is hit by every group that pops beside it.</summary>
        public bool HangsOnGroups => type is BubbleType.Blocker or BubbleType.IceBlocker or BubbleType.ClosedFlower;

        /// <summary>Is hit by a colour bang that clears the colour beside it.</summary>
        public bool HangsOnColorBangs =>
            type is BubbleType.Blocker or BubbleType.DiamondBlocker or BubbleType.IceBlocker or BubbleType.PadlockBlocker;

        /// <summary>Levels say how many hits it takes.</summary>
        public bool HasHits => type is BubbleType.Blocker or BubbleType.IceBlocker;

        /// <summary>No blast and no powerup can do anything to it.</summary>
        public bool IsBlastProof => type is BubbleType.Bone or BubbleType.Generator or BubbleType.PadlockBlocker;

        public bool HasColor => type.LinksByColor
            || type is BubbleType.ColorBang or BubbleType.CrossColorChanger or BubbleType.ColorBomb;
    }
}
