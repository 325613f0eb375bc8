using Viruzurive.Common.Stores;
using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Metagame.Arenas.Draft;

/// <summary>
/// What chance has drawn for the wave under way. A player who closes the game finds the same heroes on offer, prices, enemies and rule
/// again.
/// </summary>
public sealed class ColliseumBattleSave(string eventId) : ArenaModeBattleSave(BattleRegime.Coliseum, eventId)
{
    /// <summary>The enemies of the wave. This and the lists below are null until they have been drawn.</summary>
    public IReadOnlyList<string>? enemiesTeam { get; set; }

    /// <summary>The index of the wave's rule among those of the event; -1 while none has been drawn.</summary>
    public int choosedModifierIndex { get; set; } = -1;

    /// <summary>The index of the enemies' bonus among those of the wave; -1 while none has been drawn, and where there is none.</summary>
    public int choosedEnemiesIncreaseIndex { get; set; } = -1;
    public IReadOnlyList<string>? heroesToChoose { get; set; }
    public int heroesResetNumber { get; set; }
    public IReadOnlyList<string>? passivesToChoose { get; set; }
    public int passivesResetNumber { get; set; }
}

/// <summary>Keeps the draft's save in the place for battles in progress. While it exists, the game starts with this draft.</summary>
public sealed class ColiseumSaver(IPreferences preferences)
{
    private ColliseumBattleSave? read;

    public IReadOnlyList<string>? SavedEnemiesTeam => save.enemiesTeam;
    public int SavedModifierIndex => save.choosedModifierIndex;
    public int SavedEnemiesIncreaseIndex => save.choosedEnemiesIncreaseIndex;
    public IReadOnlyList<string>? SavedHeroesToChoose => save.heroesToChoose;
    public int SavedHeroesResetNumber => save.heroesResetNumber;
    public IReadOnlyList<string>? SavedPassivesToChoose => save.passivesToChoose;
    public int SavedPassivesResetNumber => save.passivesResetNumber;

    private ColliseumBattleSave save => read ??= BattleInProgress.Read<ColliseumBattleSave>(preferences);

    /// <summary>
    /// Takes over the cards that a former version has offered, and the price of others: the player may have paid to see these.
    /// </summary>
    /// <returns>Whether he was choosing. A wave that was being fought isn't taken over.</returns>
    public static bool TakeOverOffer(IPreferences preferences)
    {
        ColliseumBattleSave former = BattleInProgress.Read<ColliseumBattleSave>(preferences);
        if (former.heroesToChoose is null && former.passivesToChoose is null)
            return false;
        BattleInProgress.Write(
            preferences,
            new ColliseumBattleSave(former.eventId)
            {
                heroesToChoose = former.heroesToChoose,
                heroesResetNumber = former.heroesResetNumber,
                passivesToChoose = former.passivesToChoose,
                passivesResetNumber = former.passivesResetNumber,
            }
        );
        return true;
    }

    public void SaveEmpty(string eventId) => Write(new(eventId));

    public void SaveEnemiesTeam(IReadOnlyList<string> team) => Change(save => save.enemiesTeam = team);

    public void SaveModifier(int index) => Change(save => save.choosedModifierIndex = index);

    public void SaveEnemiesIncrease(int index) => Change(save => save.choosedEnemiesIncreaseIndex = index);

    public void SaveHeroesToChoose(IReadOnlyList<string>? ids) => Change(save => save.heroesToChoose = ids);

    public void SaveHeroesResetNumber(int number) => Change(save => save.heroesResetNumber = number);

    public void SavePassivesToChoose(IReadOnlyList<string>? ids) => Change(save => save.passivesToChoose = ids);

    public void SavePassivesResetNumber(int number) => Change(save => save.passivesResetNumber = number);

    public void Clear()
    {
        read = null;
        BattleInProgress.Clear(preferences);
    }

    private void Change(Action<ColliseumBattleSave> change)
    {
        change(save);
        Write(save);
    }

    private void Write(ColliseumBattleSave changed) => BattleInProgress.Write(preferences, read = changed);
}
