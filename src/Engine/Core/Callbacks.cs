namespace Vostrel.Engine;

/// <summary>Called once a frame, after input and before routines and animations.</summary>
[Tracked]
public interface IUpdating
{
    void Update();
}

/// <summary>Called once a frame, after everything has moved and before the layout.</summary>
[Tracked]
public interface ILateUpdating
{
    void LateUpdate();
}

/// <summary>Components with lower numbers are created and updated earlier; 0 where nothing is said.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ComponentOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}

internal enum Callback
{
    Created,
    Activated,
    Started,
    Deactivated,
    Destroyed,
    Paused,
    Resumed,
    FocusGained,
    Quitting,
}

/// <summary>An exception in one callback is logged and stops only that one.</summary>
internal static class Guarded
{
    public static void Call(Component component, Callback callback)
    {
        try
        {
            switch (callback)
            {
                case Callback.Created: component.Created(); break;
                case Callback.Activated: component.Activated(); break;
                case Callback.Started: component.Started(); break;
                case Callback.Deactivated: component.Deactivated(); break;
                case Callback.Destroyed: component.Destroyed(); break;
                case Callback.Paused: component.Paused(true); break;
                case Callback.Resumed: component.Paused(false); break;
                case Callback.FocusGained: component.FocusGained(); break;
                case Callback.Quitting: component.Quitting(); break;
                default: throw new ArgumentOutOfRangeException(nameof(callback));
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{component.GetType().Name}.{callback}");
        }
    }
}
