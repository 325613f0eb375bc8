/*
 * Sums up a running game in one line of text, so that two takes can be compared as strings. Take
 * flattens the scene tree, groups the services by section, and counts open windows, sound groups
 * and subscribed listeners. Much of this lies in non-public fields read by name through
 * reflection, so renaming such a field breaks the census when it runs, not when it is compiled.
 */
using System.Reflection;
using Viruzurive.Common.Texts;
using Viruzurive.Player.Shop;

namespace Viruzurive.Tests.Game.Start;

/// <summary>Counts what a running game holds: whatever grows from lap to lap was not cleaned up.</summary>
internal static class Census
{
    /// <summary>
    /// DeclaredOnly lets Listeners climb the base types without counting an inherited field twice.
    /// It also means that Field finds a field only in the object's exact class.
    /// </summary>
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static string Take(GameStage game)
    {
        SceneObject[] objects = [.. game.Stage.world.scenes.topObjects.SelectMany(WithChildren)];
        // Sorted by section, so the text doesn't depend on the order in which services were
        // registered.
        IEnumerable<string> services = ServicesOf(game.Services)
            .GroupBy(section => section)
            .OrderBy(section => section.Key)
            .Select(section => $"{section.Key} {section.Count()}");
        // A window that is still opening or closing counts too, as its state is not Closed.
        int windows = objects.Count(found => found.Find<Widget>() is { state: not State.Closed });
        object[] told =
        [
            game.Runner,
            game.Services.Require<UIManager>(),
            game.Services.Require<IProgressIndicator>(),
            game.Services.Require<ITextTable>(),
            game.Services.Require<IClock>(),
            game.Services.Require<ISeller>(),
            game.Stage.world.hooks,
            game.Stage.world.view,
            game.Stage.world.scenes,
        ];
        int sounds = ((ICollection)Field(game.Host.platform.sound.groups, "groups")!).Count;
        return $"services {string.Join(", ", services)}; objects {objects.Length}; windows {windows}; sounds {sounds}; sellers {((ICollection)Field(game.Services.Require<ISeller>(), "listeners")!).Count}; listeners {string.Join(' ', told.Select(Listeners))}";
    }

    private static IEnumerable<SceneObject> WithChildren(SceneObject top) =>
        top.transform.children.SelectMany(child => WithChildren(child.sceneObject)).Prepend(top);

    /// <summary>
    /// Yields the section once for each service in it, which is what the grouping in Take counts.
    /// </summary>
    private static IEnumerable<GameData> ServicesOf(IGameServicesProvider provider)
    {
        foreach (IEnumerable named in ((IDictionary)Field(provider, "services")!).Values)
        foreach (object service in named)
            yield return (GameData)service.GetType().GetProperty("dataId")!.GetValue(service)!;
    }

    private static object? Field(object owner, string name) => owner.GetType().GetField(name, Own)!.GetValue(owner);

    /// <summary>
    /// Private fields of a base type are not listed for a derived one, hence the climb. An event
    /// with three subscribers adds 3, and one without any is null and adds 0.
    /// </summary>
    private static int Listeners(object owner)
    {
        int total = 0;
        for (Type? type = owner.GetType(); type is not null; type = type.BaseType)
            total += type.GetFields(Own)
                .Where(field => field.FieldType.IsSubclassOf(typeof(Delegate)))
                .Sum(field => (field.GetValue(owner) as Delegate)?.GetInvocationList().Length ?? 0);
        return total;
    }
}
