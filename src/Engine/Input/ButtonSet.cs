namespace Vostrel.Engine.Input;

/// <summary>The states of all keys, or of all buttons of the pointer.</summary>
internal sealed class ButtonSet(int count)
{
    private readonly ButtonState[] states = new ButtonState[count];
    private readonly List<int> busy = [];

    public bool AnyWentDown { get; private set; }

    public bool AnyChanged { get; private set; }

    public ButtonState this[int number] => states[number];

    public void BeginFrame()
    {
        AnyWentDown = AnyChanged = false;
        for (var i = busy.Count - 1; i >= 0; i--)
        {
            ref var state = ref states[busy[i]];
            state = state.InNextFrame;
            if (!state.IsHeld)
            {
                busy.RemoveAt(i);
            }
        }
    }

    /// <summary>False if the change has to wait, because this button already changed in this frame.</summary>
    public bool TryChange(int number, bool held)
    {
        ref var state = ref states[number];
        if (state.IsHeld == held)
        {
            return true;
        }

        if (state.Changed)
        {
            return false;
        }

        state = held ? ButtonState.Pressed : ButtonState.Released;
        AnyChanged = true;
        if (held)
        {
            AnyWentDown = true;
            busy.Add(number);
        }

        return true;
    }

    public void ReleaseAll()
    {
        foreach (var number in busy)
        {
            TryChange(number, held: false);
        }
    }
}
