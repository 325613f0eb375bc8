/*
 * Maps ids of the form "category/name" to the classes that carry the matching attribute, and
 * instantiates them by reflection. The assembly is scanned once for tasks and once for events,
 * each on first use, and the results are kept for the life of the process.
 */
using System.Reflection;

namespace Viruzurive.Metagame.Lessons.Loading;

/// <summary>Finds the classes of tasks and events by the ids that scenarios give them. A new one is known as soon as it exists.</summary>
public static class TutorialParts
{
    private static readonly Lazy<Dictionary<string, Type>> tasks = new(() =>
        Find<TutorialTaskAttribute>(part => Id(part.category, part.name))
    );
    private static readonly Lazy<Dictionary<string, Type>> events = new(() =>
        Find<TutorialEventAttribute>(part => Id(part.category, part.name))
    );

    public static IReadOnlyDictionary<string, Type> Tasks => tasks.Value;
    public static IReadOnlyDictionary<string, Type> Events => events.Value;

    /// <returns>None when there is no such task.</returns>
    public static ITutorialStepTask? CreateTask(string id, IGameServicesProvider services, string parameters) =>
        Create<ITutorialStepTask>(Tasks, id, services, parameters);

    public static ITutorialEvent? CreateEvent(string id, IGameServicesProvider services, string parameters) =>
        Create<ITutorialEvent>(Events, id, services, parameters);

    /// <summary>
    /// An unknown id gives null, but an exception from the constructor comes out as a
    /// TargetInvocationException, which TutorialLoadingOperation catches.
    /// </summary>
    private static T? Create<T>(IReadOnlyDictionary<string, Type> known, string id, IGameServicesProvider services, string parameters)
        where T : class =>
        known.TryGetValue(id, out Type? type)
            ? (T)Activator.CreateInstance(type, ReadsParameters(type) ? [services, parameters] : [services])!
            : null;

    /// <summary>
    /// Judged by the first public constructor alone, so a part should have just one, taking the
    /// services or the services and a string.
    /// </summary>
    private static bool ReadsParameters(Type type) => type.GetConstructors()[0].GetParameters().Length == 2;

    private static string Id(string category, string name) => $"{category}/{name}";

    private static Dictionary<string, Type> Find<TAttribute>(Func<TAttribute, string> idOf)
        where TAttribute : Attribute
    {
        Dictionary<string, Type> found = new(StringComparer.Ordinal);
        // Add throws when two classes share an id. A subclass doesn't take over its base's id, as
        // inherited attributes are ignored.
        foreach (Type type in typeof(TutorialParts).Assembly.GetTypes())
            if (type.GetCustomAttribute<TAttribute>(inherit: false) is { } part)
                found.Add(idOf(part), type);
        return found;
    }
}
