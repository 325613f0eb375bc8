/*
 * Keeps the hero of a one-on-one run for each arena event. Each value has its own key, made of a
 * prefix and the event's id, so that events don't overwrite one another. RemoveSaves resets these
 * values on top of what the base class forgets.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Arenas;

public interface IOneVsOneStorage : ILadderStorage
{
    string GetAttackTeamHero(string arenaEventId);
    void SetAttackTeamHero(string arenaEventId, string attackHeroId);
    int GetHeroHealth(string arenaEventId);
    void SetHeroHealth(string arenaEventId, int heroHealth);
    int GetHeroMovePoints(string arenaEventId);
    void SetHeroMovePoints(string arenaEventId, int heroMovePoints);
}

public sealed class OneVsOneStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : LadderStorage(data, disk, STORAGE_ID),
        IOneVsOneStorage
{
    public const string STORAGE_ID = "one_vs_one";

    public string GetAttackTeamHero(string arenaEventId) => GetKey("ATH_" + arenaEventId, "");

    public void SetAttackTeamHero(string arenaEventId, string attackHeroId) => SetKey("ATH_" + arenaEventId, attackHeroId);

    /// <summary>
    /// The default must differ from 0, which OneVsOneRun.isBeaten takes for a lost run; otherwise a
    /// run without saved health would count as lost.
    /// </summary>
    public int GetHeroHealth(string arenaEventId) => GetInt("HH_" + arenaEventId, -1);

    public void SetHeroHealth(string arenaEventId, int heroHealth) => SetInt("HH_" + arenaEventId, heroHealth);

    public int GetHeroMovePoints(string arenaEventId) => GetInt("HMP_" + arenaEventId, -1);

    public void SetHeroMovePoints(string arenaEventId, int heroMovePoints) => SetInt("HMP_" + arenaEventId, heroMovePoints);

    public override void RemoveSaves(string arenaEventId)
    {
        base.RemoveSaves(arenaEventId);
        // These three values are set back to the getters' defaults, so the next run in this event
        // reads them as if nothing had been saved.
        SetHeroHealth(arenaEventId, -1);
        SetHeroMovePoints(arenaEventId, -1);
        SetAttackTeamHero(arenaEventId, "");
    }
}
