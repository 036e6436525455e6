namespace Pelorin.Miscellaneous;

/// <summary>Called the moment it is pressed: on the object under the pointer and on all those it belongs to.</summary>
public interface IOnMouseDown
{
    void OnMouseDownSpecial();
}

/// <summary>Pressed and soon let go, with hardly a way between. Goes to the nearest that handles it.</summary>
public interface ITapHandler
{
    void OnTap();
}

/// <summary>Pressed, and let go soon and further away. Goes to the nearest that handles it.</summary>
public interface ISwipeHandler
{
    /// <param name="direction">One unit long.</param>
    void OnSwipe(Vector2 direction);
}

/// <summary>Called whenever the pressed pointer moves over it, and on all those it belongs to.</summary>
[Tracked]
public interface IOnPointerEnter
{
    void OnPointerEnter();
}

/// <summary>Called every frame while the pointer is held still over it.</summary>
[Tracked]
public interface IOnHold
{
    void OnHold();
}

/// <summary>The pointer was let go over it, however long after the press.</summary>
public interface IOnRelease
{
    void OnRelease();
}
