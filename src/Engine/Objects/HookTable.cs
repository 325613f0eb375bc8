using System.Collections.Concurrent;
using System.Reflection;

namespace Viruzurive.Engine.Objects;

/// <summary>Which of the hooks that run every frame a class overrides, so that the others cost nothing.</summary>
internal readonly record struct HookTable(bool Frame, bool LateFrame)
{
    private static readonly ConcurrentDictionary<Type, HookTable> known = [];

    public static HookTable Of(Type type) =>
        known.GetOrAdd(type, static type => new(Overrides(type, "Frame"), Overrides(type, "LateFrame")));

    private static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [])!.DeclaringType != typeof(Component);
}
