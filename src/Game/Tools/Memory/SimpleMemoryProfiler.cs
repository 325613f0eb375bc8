/*
 * Keeps a count of living objects per id and section, both as numbers in a dictionary and as
 * readable text in the section. An object calls AddObjectInstance when it comes, keeps the
 * returned key, and gives that key to RemoveObjectInstance when it goes. What remains in the
 * dictionary is what DumpMemoryState logs. The static methods reach the one active profiler
 * through self, which is set in Created and cleared in Destroyed.
 */
using System.Globalization;

namespace Viruzurive.Game.Tools.Memory;

/// <summary>
/// Counts objects that say when they come and go, to find those that stay. Put on an object while a leak is hunted; without it nothing is
/// counted. Ids and names of sections have no "_", since that parts the keys.
/// </summary>
public sealed class SimpleMemoryProfiler : Component
{
    private const string Line = " {0} - {1}\n";

    /// <summary>
    /// One value per thread: calls from a thread other than the one that ran Created find null and
    /// count nothing.
    /// </summary>
    [ThreadStatic]
    private static SimpleMemoryProfiler? self;

    /// <summary>
    /// Begins with the "global" section, so the newest one can be read before any StartSection.
    /// </summary>
    private readonly List<MemorySection> sections = [new()];
    private readonly Dictionary<string, int> objectsAmountInMemory = new(4096, StringComparer.Ordinal);
    private string sessionId = "";

    public IReadOnlyList<MemorySection> Sections => sections;

    /// <summary>
    /// Objects added from now on count here, while earlier ones stay in their old section. Unlike
    /// adding and removing, this throws when no profiler is active.
    /// </summary>
    public static void StartSection(string sectionName) => Active.sections.Add(new() { name = sectionName });

    /// <returns>The key with which the same instance is taken off again; empty when nobody counts.</returns>
    public static string AddObjectInstance(string objectId)
    {
        if (self is not { } profiler)
            return "";
        MemorySection section = profiler.sections[^1];
        // For "Hero" in "global" with session "-5" the key is "Hero-5_global". The section is part
        // of it, so the removal finds the right one even after later sections began.
        string key = $"{objectId}{profiler.sessionId}_{section.name}";
        int before = profiler.objectsAmountInMemory.GetValueOrDefault(key);
        profiler.objectsAmountInMemory[key] = before + 1;
        // The first instance appends a new line to the text; later ones replace the number in the
        // existing line.
        if (before == 0)
            section.memoryState += Count(objectId, 1);
        else
            Recount(section, objectId, before, before + 1);
        return key;
    }

    public static void RemoveObjectInstance(string instanceId)
    {
        if (self is not { } profiler)
            return;
        if (!profiler.objectsAmountInMemory.TryGetValue(instanceId, out int before))
        {
            // An object added while nobody counted holds an empty key and also ends here if a
            // profiler has started since.
            Log.Warning($"Try remove unknown object {instanceId}.");
            return;
        }
        // "Hero-5_global" without the session becomes "Hero_global", which splits into the id and
        // the section's name.
        string[] parts = instanceId.Replace(profiler.sessionId, "", StringComparison.Ordinal).Split('_');
        MemorySection section = profiler.sections.Find(section => section.name == parts[1])!;
        Recount(section, parts[0], before, before - 1);
        if (before > 1)
        {
            profiler.objectsAmountInMemory[instanceId] = before - 1;
            return;
        }
        // Keys that reach zero are removed, since the dump takes an empty dictionary to mean that
        // nothing is left.
        profiler.objectsAmountInMemory.Remove(instanceId);
        // Recount has just turned " Hero - 1" into " Hero - 0"; that line is now cut out of the
        // text.
        section.memoryState = section.memoryState.Replace(Count(parts[0], 0), "", StringComparison.Ordinal);
    }

    public static void DumpMemoryState()
    {
        Log.Info("");
        if (self is not { } profiler)
        {
            Log.Info("###########   Memory profiler is not enabled.   ##########");
            Log.Info("");
            return;
        }
        Log.Info("#############################################");
        Log.Info("");
        if (profiler.objectsAmountInMemory.Count == 0)
            Log.Info("Congratulation! No objects in memory:)");
        foreach ((string key, int count) in profiler.objectsAmountInMemory)
            Log.Error($"{key} has {count} instances.");
    }

    protected override void Created()
    {
        // A second profiler destroys its own object and leaves the first with its counts.
        if (self.Exists())
        {
            sceneObject.Destroy();
            return;
        }
        self = this;
        // The ticks tell one profiler's keys from another's, so a key from an earlier one is
        // reported as unknown instead of lowering a new count.
        sessionId = string.Create(CultureInfo.InvariantCulture, $"-{TimeProvider.System.GetLocalNow().Ticks}");
        world.scenes.SurviveLoads(sceneObject);
        Log.Info($"SESSION ID: {sessionId}");
    }

    protected override void Destroyed()
    {
        // A rejected duplicate comes here too and must not clear the profiler that is still
        // active.
        if (self == this)
            self = null;
    }

    private static SimpleMemoryProfiler Active => self ?? throw new InvalidOperationException("No memory profiler is active.");

    private static string Count(string objectId, int count) => string.Format(CultureInfo.InvariantCulture, Line, objectId, count);

    private static void Recount(MemorySection section, string objectId, int before, int now) =>
        section.memoryState = section.memoryState.Replace(Count(objectId, before), Count(objectId, now), StringComparison.Ordinal);
}
