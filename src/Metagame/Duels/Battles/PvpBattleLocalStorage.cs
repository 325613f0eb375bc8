using Viruzurive.Common.Stores;
using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Metagame.Duels.Battles;

/// <summary>Keeps on this device what is needed to go on with a duel after the game was closed.</summary>
public interface IPvpBattleLocalStorage
{
    string battleId { get; }
    IReadOnlyList<string> attackTeam { get; }

    /// <summary>The rule of the week in which the duel began.</summary>
    string weeklyModifier { get; }
    int weeklyModifierValue { get; }
    string levelMap { get; }

    /// <summary>The battle's progress that the match's own save lacks.</summary>
    LearningBattleSave progress { get; set; }
    void SaveBattle(
        string id,
        IReadOnlyList<string> attackTeamHeroes,
        string battleWeeklyModifier,
        int battleWeeklyModifierValue,
        string map
    );
    void Clear();
}

public sealed class PvpBattleLocalStorage(IPreferences preferences) : ObjectUnderProfiler, IPvpBattleLocalStorage
{
    private const string Id = "S_PVP_BID",
        Team = "S_PVP_AT",
        Modifier = "S_PVP_WM",
        ModifierValue = "S_PVP_WMV",
        Map = "S_PVP_LM";

    public string battleId => preferences.GetText(Id);
    public IReadOnlyList<string> attackTeam => preferences.GetText(Team).Split(',');
    public string weeklyModifier => preferences.GetText(Modifier);
    public int weeklyModifierValue => preferences.GetInt(ModifierValue);
    public string levelMap => preferences.GetText(Map);
    public LearningBattleSave progress
    {
        get => BattleInProgress.Read<LearningBattleSave>(preferences);
        set => BattleInProgress.Write(preferences, value);
    }

    public void SaveBattle(
        string id,
        IReadOnlyList<string> attackTeamHeroes,
        string battleWeeklyModifier,
        int battleWeeklyModifierValue,
        string map
    )
    {
        // A saved match of another battle would be taken for this one's, so it is deleted.
        if (id != battleId)
            BattleInProgress.Clear(preferences);
        if (!BattleInProgress.Exists(preferences))
            progress = new(BattleRegime.PvP);
        preferences.SetText(Id, id);
        preferences.SetText(Team, string.Join(',', attackTeamHeroes));
        preferences.SetText(Modifier, battleWeeklyModifier);
        preferences.SetInt(ModifierValue, battleWeeklyModifierValue);
        preferences.SetText(Map, map);
    }

    public void Clear()
    {
        BattleInProgress.Clear(preferences);
        foreach (string key in (ReadOnlySpan<string>)[Id, Team, Modifier, ModifierValue, Map])
            preferences.Delete(key);
    }
}
