using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Arenas.Draft;

namespace Viruzurive.Metagame.Arenas.Draft;

/// <summary>
/// A run with a drafted team. The player chooses three heroes; then come the waves, and after each he chooses a passive to take along.
/// Every step is saved in the frame in which it is taken, and none needs a window.
/// </summary>
public sealed class DraftRun(
    string eventId,
    IColliseumStorage storage,
    ColiseumSaver saver,
    IColliseumEventConfig eventConfig,
    IColliseumHeroesRepository heroes,
    IColliseumModifiersRepository modifiers,
    IColliseumPassivesRepository passives,
    IColliseumEnemiesIncreaseChooser enemiesIncreases
) : ObjectUnderProfiler
{
    public const int TeamSize = ColliseumHeroesRepository.TeamSize;

    public string eventId { get; } = eventId;

    /// <summary>The heroes of the team. If the event no longer has one of them, the team counts as empty and is chosen anew.</summary>
    public IReadOnlyList<string> userHeroesIds => Split(storage.GetAttackTeam(eventId)) is var team && team.All(heroes.Has) ? team : [];
    public IReadOnlyList<string> passivesIds => [.. Split(storage.GetChosenPassives(eventId)).Where(passives.Has)];

    /// <summary>The index of the next wave, which is also the number of waves that have been won.</summary>
    public int currentMatchIndex => Math.Max(0, storage.GetCurrentWave(eventId));
    public bool isLastWave => currentMatchIndex + 1 >= eventConfig.totalWaves;
    public bool isTeamComplete => userHeroesIds.Count >= TeamSize;

    /// <summary>Whether a wave has been won for which the player hasn't chosen a passive yet.</summary>
    public bool isPassiveDue => passivesIds.Count < currentMatchIndex;

    /// <summary>The rule of the wave under way.</summary>
    public IColliseumModifier? currentModifier { get; private set; }

    /// <summary>Saves the run as a battle in progress, so that the game starts with it after being closed.</summary>
    public void Begin() => saver.SaveEmpty(eventId);

    public void AddPlayerHero(string heroId)
    {
        storage.SetAttackTeam(eventId, string.Join(',', userHeroesIds.Append(heroId)));
        saver.SaveHeroesResetNumber(0);
        saver.SaveHeroesToChoose(null);
    }

    /// <summary>The enemies whom the player meets in this wave.</summary>
    public IReadOnlyList<string> GetEnemiesTeam()
    {
        if (saver.SavedEnemiesTeam is { } drawn)
            return drawn;
        IReadOnlyList<string> team = heroes.GetRandomEnemyTeam();
        saver.SaveEnemiesTeam(team);
        return team;
    }

    /// <summary>
    /// Applies the wave's rule, the player's passives and the enemies' bonus. Call this when both teams stand on the field.
    /// </summary>
    public void ApplyTo(Match match)
    {
        currentModifier?.Disable(match);
        currentModifier = ChooseModifier();
        currentModifier.Apply(match);
        foreach (string passiveId in passivesIds)
            passives.GetPassiveById(passiveId).Apply(match.team1.units);
        ChooseEnemiesIncrease()?.Apply(match.team2.units);
    }

    /// <summary>Saves the victory. It counts whatever happens in the next wave.</summary>
    public void WinWave()
    {
        storage.SetCurrentWave(eventId, currentMatchIndex + 1);
        saver.Clear();
        saver.SaveEmpty(eventId);
    }

    /// <summary>Adds the passive that the player has chosen. He may stop now and come back another day.</summary>
    public void AddPassive(string passiveId)
    {
        storage.SetChosenPassives(eventId, string.Join(',', passivesIds.Append(passiveId)));
        storage.SetJustSaved(eventId, true);
        saver.Clear();
    }

    private IColliseumModifier ChooseModifier()
    {
        if (saver.SavedModifierIndex is >= 0 and int drawn)
            return modifiers.GetModifierByIndex(drawn);
        (IColliseumModifier modifier, int index) = modifiers.GetRandomModifier();
        saver.SaveModifier(index);
        return modifier;
    }

    private IColliseumImprovement? ChooseEnemiesIncrease()
    {
        int wave = currentMatchIndex + 1;
        if (saver.SavedEnemiesIncreaseIndex is >= 0 and int drawn)
            return enemiesIncreases.GetIncreaseForWaveByIndex(wave, drawn);
        (IColliseumImprovement? increase, int index) = enemiesIncreases.ChooseEnemiesIncreaseForWave(wave);
        saver.SaveEnemiesIncrease(index);
        return increase;
    }

    private static string[] Split(string ids) => ids.Split(',', StringSplitOptions.RemoveEmptyEntries);
}
