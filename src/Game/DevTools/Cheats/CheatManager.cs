/*
 * Collects the methods marked as cheats and runs them by hotkey or from the popup. AddTo puts the
 * manager on a node and registers this assembly's methods, which fills the list that ActiveCheats
 * filters by scene and by living service. Scene number 1 tests bit 1 << 1 = 2, which is Minigame.
 * Hotkeys, popup and scene change all go through InvokeCheat, the one place that keeps track of
 * switches.
 */
using System.Diagnostics;
using System.Reflection;

namespace Pelorin.CheatTool;

/// <summary>Knows all cheats, which of them work in the scene, and which switches are on.</summary>
public sealed class CheatManager : Component, IUpdating
{
    private readonly List<Cheat> cheats = [];
    /// <summary>
    /// Switches are remembered by display name, which works because HandleCheatMethod admits no
    /// name twice.
    /// </summary>
    private readonly HashSet<string> toggledCheatNames = [];

    /// <summary>Those that work here and now.</summary>
    internal IReadOnlyList<Cheat> ActiveCheats =>
    [
        .. cheats.Where(cheat => ((int)cheat.Marker.ScenesMask & 1 << Runtime.Scenes.Active.Number) != 0 && cheat.Service != null)
            .OrderBy(cheat => cheat.Marker.Order),
    ];

    private static CSHotkey HeldKeys =>
        (Input.CtrlIsHeld ? CSHotkey.Ctrl : 0)
        | (Input.ShiftIsHeld ? CSHotkey.Shift : 0)
        | (Input.IsHeld(Key.LeftAlt) || Input.IsHeld(Key.RightAlt) ? CSHotkey.Alt : 0);

    private static InputState Input => Runtime.Input;

    /// <summary>Only in builds for developers.</summary>
    [Conditional("BUILD_DEBUG")]
    public static void AddTo(Node node)
    {
        node.Add(new CheatManager()).Register(typeof(CheatManager).Assembly);
        OpenCheatsButton.Build(node);
        StarterTestHelper.Build(node);
    }

    public void Update()
    {
        // Without a modifier key no cheat can match, so most frames end here.
        if (HeldKeys is var held and not CSHotkey.None)
        {
            InvokeCheatsOf(held);
        }
    }

    internal void Register(Assembly assembly)
    {
        // DeclaredOnly keeps an inherited method from turning up again with each subclass.
        foreach (var method in assembly.GetTypes().SelectMany(type => type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)))
        {
            HandleCheatMethod(method);
        }
    }

    internal void InvokeCheat(Cheat cheat)
    {
        // Add returns true only for a name that is not in the set yet: the first call switches on,
        // the second gets false and removes the name. A plain cheat never enters the set, and
        // removing it does nothing.
        var isOn = cheat.Marker.IsToggle && toggledCheatNames.Add(cheat.Name);
        if (!isOn)
        {
            toggledCheatNames.Remove(cheat.Name);
        }

        Log.Info(cheat.Marker.IsToggle ? $"Toggled cheat {cheat.Name} {(isOn ? "on" : "off")}." : $"Executed cheat {cheat.Name}.");
        try
        {
            cheat.Method.Invoke(cheat.Service, cheat.Marker.IsToggle ? [isOn] : []);
        }
        catch (TargetInvocationException exception)
        {
            // Invoke wraps what the cheat throws, so the inner exception is the one worth reading.
            // The switch has been flipped by then and stays so.
            Log.Warning($"Error occured during cheat {cheat.Name}:\n{exception.InnerException}");
        }
    }

    protected override void Started() => ServiceManager.GetService<PelorinSceneService>().EventBeforeSceneChange += SwitchOff;

    /// <summary>Apart from the update, which would leave garbage in every frame with this closure.</summary>
    private void InvokeCheatsOf(CSHotkey held)
    {
        // The held keys must match exactly: with Ctrl and Shift down, a cheat on Ctrl alone stays
        // quiet.
        foreach (var cheat in ActiveCheats.Where(cheat => cheat.Marker.SecondaryHotkeyMask == held && Input.WentDown(cheat.Marker.PrimaryHotkey)))
        {
            InvokeCheat(cheat);
        }
    }

    /// <summary>While their services are still there: nothing of it may last into the next scene.</summary>
    private void SwitchOff()
    {
        // InvokeCheat turns these off, as their names are in the set. It changes that set but not
        // the list walked here, so the loop may go on.
        foreach (var cheat in cheats.Where(cheat => toggledCheatNames.Contains(cheat.Name) && cheat.Service != null))
        {
            InvokeCheat(cheat);
        }
    }

    private void HandleCheatMethod(MethodInfo method)
    {
        if (method.GetCustomAttribute<CheatAttribute>() is not { } marker)
        {
            return;
        }

        var name = marker.Name.Length > 0 ? marker.Name : method.Name;
        if (marker.HasHotkey)
        {
            // Ctrl and Shift become "C,S", which gives a name like "[key + C,S] Name".
            var letters = new[] { CSHotkey.Ctrl, CSHotkey.Shift, CSHotkey.Alt }.Where(key => marker.SecondaryHotkeyMask.HasFlag(key)).Select(key => key.ToString()[0]);
            name = $"[{marker.PrimaryHotkey} + {string.Join(',', letters)}] {name}";
        }

        // A switch is called with its state, so its first parameter must be a bool; otherwise it
        // is left out. Plain cheats are called without arguments and are not checked here.
        var fits = !marker.IsToggle || method.GetParameters() is [{ ParameterType: var first }, ..] && first == typeof(bool);
        if (fits && cheats.TrueForAll(cheat => cheat.Name != name))
        {
            cheats.Add(new(name, marker, method));
        }
    }
}
