namespace Pelorin.UI;

public enum ButtonColor
{
    /// <summary>The way on.</summary>
    Green,

    /// <summary>Boosters and everything that is neither the way on nor the way out.</summary>
    Teal,

    /// <summary>Closing and giving up.</summary>
    Coral,

    /// <summary>Pausing, and what is chosen.</summary>
    Honey,

    /// <summary>Pictures to choose from; only square.</summary>
    Mint,

    /// <summary>Into a difficult level.</summary>
    Purple,

    /// <summary>Into a very difficult one.</summary>
    Night,
}
