namespace Vostrel.Engine.Interface;

/// <summary>A component that sets the size of its own node, before the groups on it place their children.</summary>
public interface IFitsItself
{
    void Fit(Axis axis);
}
