/*
 * Keeps the team of a survival run for each arena event, and for each hero his health, move points
 * and position. The team is a list under the event's key, while a hero's values lie under keys
 * made of the event's id and his own. Only the list tells which heroes have such values, so
 * whatever takes a hero off it must reset them too, as RemoveAttackTeamHero and RemoveSaves do
 * through ForgetHero.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Arenas;

/// <summary>The heroes of a survival run as the last battle left them; -1 for what was not saved.</summary>
public interface ISurvivalStorage : ILadderStorage
{
    IReadOnlyList<string> GetAttackTeamHeroes(string arenaEventId);
    void AddAttackTeamHero(string arenaEventId, string heroId);
    void RemoveAttackTeamHero(string arenaEventId, string heroId);
    int GetHeroHealth(string arenaEventId, string heroId);
    void SaveHeroHealth(string arenaEventId, string heroId, int health);
    int GetHeroMovePoints(string arenaEventId, string heroId);
    void SaveHeroMovePoints(string arenaEventId, string heroId, int movePoints);
    int GetHeroPosX(string arenaEventId, string heroId);
    void SaveHeroPosX(string arenaEventId, string heroId, int xPos);
    int GetHeroPosY(string arenaEventId, string heroId);
    void SaveHeroPosY(string arenaEventId, string heroId, int yPos);
}

public sealed class SurvivalStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : LadderStorage(data, disk, STORAGE_ID),
        ISurvivalStorage
{
    public const string STORAGE_ID = "survival";

    public IReadOnlyList<string> GetAttackTeamHeroes(string arenaEventId) => GetList("SAT_" + arenaEventId);

    /// <summary>
    /// The hero goes to the end, which keeps the order of choice. Duplicates aren't checked here;
    /// SurvivalRun.Add looks for the hero first.
    /// </summary>
    public void AddAttackTeamHero(string arenaEventId, string heroId) =>
        SetList("SAT_" + arenaEventId, GetAttackTeamHeroes(arenaEventId).Append(heroId));

    public void RemoveAttackTeamHero(string arenaEventId, string heroId)
    {
        SetList("SAT_" + arenaEventId, GetAttackTeamHeroes(arenaEventId).Where(listed => listed != heroId));
        // Without this, a hero who was removed with health 0 and then chosen again would come back
        // fallen.
        ForgetHero(arenaEventId, heroId);
    }

    /// <summary>
    /// Only 0 means fallen. The default of -1 counts as fit to fight, both here and in
    /// SurvivalRun.standing.
    /// </summary>
    public int GetHeroHealth(string arenaEventId, string heroId) => GetInt($"HH_{arenaEventId}_{heroId}", -1);

    public void SaveHeroHealth(string arenaEventId, string heroId, int health) => SetInt($"HH_{arenaEventId}_{heroId}", health);

    public int GetHeroMovePoints(string arenaEventId, string heroId) => GetInt($"HMP_{arenaEventId}_{heroId}", -1);

    public void SaveHeroMovePoints(string arenaEventId, string heroId, int movePoints) =>
        SetInt($"HMP_{arenaEventId}_{heroId}", movePoints);

    public int GetHeroPosX(string arenaEventId, string heroId) => GetInt($"HPX_{arenaEventId}_{heroId}", -1);

    public void SaveHeroPosX(string arenaEventId, string heroId, int xPos) => SetInt($"HPX_{arenaEventId}_{heroId}", xPos);

    public int GetHeroPosY(string arenaEventId, string heroId) => GetInt($"HPY_{arenaEventId}_{heroId}", -1);

    public void SaveHeroPosY(string arenaEventId, string heroId, int yPos) => SetInt($"HPY_{arenaEventId}_{heroId}", yPos);

    /// <summary>Whether the run can go on: one of its heroes is alive, or none has been chosen yet.</summary>
    public override bool IsEventCanBeContinued(string arenaEventId)
    {
        IReadOnlyList<string> heroes = GetAttackTeamHeroes(arenaEventId);
        // Healths of 0, -1 and 0 let the run go on, since the second hero is well; 0, 0 and 0 end
        // it. The count is tested first because Any gives false for an empty list, which would end
        // a run before its team is chosen.
        return heroes.Count == 0 || heroes.Any(heroId => GetHeroHealth(arenaEventId, heroId) != 0);
    }

    public override void RemoveSaves(string arenaEventId)
    {
        base.RemoveSaves(arenaEventId);
        // Runs while the list still names the heroes. If the list were emptied first, their ids
        // would be lost and their old values would turn up again in a later run.
        foreach (string heroId in GetAttackTeamHeroes(arenaEventId))
            ForgetHero(arenaEventId, heroId);
        SetKey("SAT_" + arenaEventId, "");
    }

    /// <summary>
    /// Writes the same -1 that the getters return for a missing entry, so the hero then reads like
    /// one who was not saved. The team list stays as it is; callers change it themselves.
    /// </summary>
    private void ForgetHero(string arenaEventId, string heroId)
    {
        SaveHeroHealth(arenaEventId, heroId, -1);
        SaveHeroMovePoints(arenaEventId, heroId, -1);
        SaveHeroPosX(arenaEventId, heroId, -1);
        SaveHeroPosY(arenaEventId, heroId, -1);
    }
}
