using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Events;

/// <summary>
/// Things that game events let one gather: what there is to know of each, how many the player has, and where they are found.
/// </summary>
public interface IGameEventsObjectsRepository
{
    /// <summary>Lets won battles bring this object. If another event already gathers it, it stays with that one.</summary>
    void ActivateObjectsGathering(string objectId, string eventId);
    void DeactivateObjectsGathering(string objectId);
    int GetObjectsAmount(string objectId);

    /// <summary>Adds to the player's objects, or takes some away; the amount never falls below 0.</summary>
    void AddObjectsAmount(string objectId, int amount);

    /// <summary>Takes all of these objects from the player and resets their chances, for an event that begins anew.</summary>
    void ClearObjects(string objectId, string eventId);

    /// <summary>Whether the event has this object in some kind of battle.</summary>
    bool CanBeFound(string objectId, string eventId);
    Sprite? GetObjectsIcon(string objectId, IconPurpose iconPurpose);
    string GetObjectLocalizationNameId(string objectId);
    string GetObjectName(string objectId);
    string GetObjectDescription(string objectId);
    int GetObjectTextIcon(string objectId);

    /// <summary>
    /// Draws the objects found in a won battle, and adds them to the player's at once. The returned present is only for showing them.
    /// </summary>
    /// <param name="regimeId">"Warmode" or "PvP".</param>
    IGameEventObjectsPresent GenerateActiveObjects(string regimeId);
}

public sealed class GameEventsObjectsRepository(
    IGameEventsObjectsStorage storage,
    IInterpreter interpreter,
    ISpritesSheet icons,
    IRandom<int> random
) : ObjectUnderProfiler, IGameEventsObjectsRepository
{
    private readonly Dictionary<string, IGameEventObjectParams> objectsSettings = new(StringComparer.Ordinal);

    /// <summary>The objects that can be found now, each with the event that gathers it.</summary>
    private readonly OrderedDictionary<string, string> activeObjects = new(StringComparer.Ordinal);

    public void AddGameEventObject(IGameEventObjectParams settings) => objectsSettings.Add(settings.id, settings);

    public void ActivateObjectsGathering(string objectId, string eventId) => activeObjects.TryAdd(objectId, eventId);

    public void DeactivateObjectsGathering(string objectId) => activeObjects.Remove(objectId);

    public int GetObjectsAmount(string objectId) => storage.GetGameEventsObjectsTotal(objectId);

    public void AddObjectsAmount(string objectId, int amount) =>
        storage.SetGameEventsObjectsTotal(objectId, Math.Max(0, GetObjectsAmount(objectId) + amount));

    public void ClearObjects(string objectId, string eventId)
    {
        storage.SetGameEventsObjectsTotal(objectId, 0);
        foreach (IGameEventObjectsRegimeParams regime in objectsSettings[objectId].GetRegimesParams(eventId))
            storage.SetGameEventObjectProbability(objectId, regime.id, regime.initialProbability);
    }

    public bool CanBeFound(string objectId, string eventId) =>
        objectsSettings.GetValueOrDefault(objectId)?.GetRegimesParams(eventId).Any() == true;

    public Sprite? GetObjectsIcon(string objectId, IconPurpose iconPurpose) =>
        icons.GetSpriteBy(objectsSettings[objectId].GetIconNameFor(iconPurpose));

    public string GetObjectLocalizationNameId(string objectId) => NameKeyOf(objectId);

    public string GetObjectName(string objectId) => interpreter.Translate(NameKeyOf(objectId));

    public string GetObjectDescription(string objectId) => interpreter.Translate(DescriptionKeyOf(objectId));

    public int GetObjectTextIcon(string objectId) => objectsSettings[objectId].textIcon;

    public IGameEventObjectsPresent GenerateActiveObjects(string regimeId)
    {
        GameEventObjectsPresent present = new();
        foreach ((string objectId, string eventId) in activeObjects)
        {
            if (objectsSettings[objectId].GetRegimeParams(eventId, regimeId) is not { } regime)
                continue;
            int probability = storage.GetGameEventObjectProbability(objectId, regimeId);
            Log.Info($"Try add object {objectId} for event {eventId} and probability is {probability}");
            bool isFound = random.Range(0, 100) < probability;
            if (isFound)
            {
                AddObjectsAmount(objectId, 1);
                present.AddObject(objectId);
            }
            probability = isFound ? regime.initialProbability : probability + regime.probabilityStep;
            storage.SetGameEventObjectProbability(objectId, regimeId, probability);
            Log.Info($"{(isFound ? "Add" : "Not add")} object {objectId} for event {eventId} and now probability is {probability}");
        }
        return present;
    }

    internal static string NameKeyOf(string objectId) => $"game_events_objects/ID_{objectId}_NAME";

    internal static string DescriptionKeyOf(string objectId) => $"game_events_objects/ID_{objectId}_DESC";
}

/// <summary>Things that are gathered during a game event. One entry is one thing.</summary>
public interface IGameEventObjectsPresent
{
    int objectsTotal { get; }
    string GetObjectAt(int objectIndex);
}

public sealed class GameEventObjectsPresent : ObjectUnderProfiler, IGameEventObjectsPresent
{
    private readonly List<string> objectIds = [];

    public int objectsTotal => objectIds.Count;

    public void AddObject(string objectId) => objectIds.Add(objectId);

    public string GetObjectAt(int objectIndex) => objectIds[objectIndex];
}
