using System.Reflection;

namespace Pelorin.CheatTool;

/// <param name="Name">With its keys, as the popup shows it.</param>
/// <param name="Marker">What was written at the method.</param>
/// <param name="Method">Belongs to a service.</param>
internal sealed record Cheat(string Name, CheatAttribute Marker, MethodInfo Method)
{
    /// <summary>None while no such service is there.</summary>
    public IService? Service => ServiceManager.GetServices<IService>(Method.DeclaringType!.IsInstanceOfType).FirstOrDefault();
}
