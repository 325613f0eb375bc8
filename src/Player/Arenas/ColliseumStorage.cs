/*
 * Saves an attack team and the chosen passives for each arena event, as two plain strings beside
 * whatever the base class keeps under the same storage id.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Arenas;

public interface IColliseumStorage : IArenaModeStorage
{
    string GetAttackTeam(string arenaEventId);
    void SetAttackTeam(string arenaEventId, string attackTeam);
    string GetChosenPassives(string arenaEventId);
    void SetChosenPassives(string arenaEventId, string chosenPassives);
}

public sealed class ColliseumStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : ArenaModeStorage(data, disk, STORAGE_ID),
        IColliseumStorage
{
    public const string STORAGE_ID = "colliseum";

    /// <summary>
    /// The prefix keeps an event's two strings apart: "draft_1" has its team under "SCH_draft_1"
    /// and its passives under "SCP_draft_1". Changed prefixes would no longer find what players
    /// have saved.
    /// </summary>
    public string GetAttackTeam(string arenaEventId) => GetKey("SCH_" + arenaEventId, "");

    public void SetAttackTeam(string arenaEventId, string attackTeam) => SetKey("SCH_" + arenaEventId, attackTeam);

    public string GetChosenPassives(string arenaEventId) => GetKey("SCP_" + arenaEventId, "");

    public void SetChosenPassives(string arenaEventId, string chosenPassives) => SetKey("SCP_" + arenaEventId, chosenPassives);

    public override void RemoveSaves(string arenaEventId)
    {
        base.RemoveSaves(arenaEventId);
        // These two keys are unknown to the base class, so they are overwritten here.
        SetAttackTeam(arenaEventId, "");
        SetChosenPassives(arenaEventId, "");
    }
}
