using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Logging;
using Viruzurive.Common.Stores;

namespace Viruzurive.Battle.Rules.Steps;

/// <summary>How a battle is set up, new or from a save.</summary>
public sealed partial class GameControl
{
    private const string StartPlayerIndex = "START_PLAYER_INDEX";
    private const string StartPlayerCount = "START_PLAYER_COUNT";
    private const int MostStartsInARow = 2;

    /// <param name="save">
    /// The battle to resume. If the level has no units yet, the caller adds them later, and restores the save then.
    /// </param>
    public Match CreateMatch(Context context, LevelConfig config, GroundJson map, MatchSave? save, RandomGenerator? randomGenerator = null)
    {
        Match match = GameService.MapLoader.LoadMap(config, map, save, randomGenerator);
        if (save is null)
            GameService.MapGenerator.GenerateTokens(match, placeNow: true);
        else if (!config.isEmpty)
            ApplySaveToMatch(match, save);
        context.Init(match);
        context.SetAiEnable(!config.disableAI);
        if (save is null)
            return match;
        if (save.team1 is not null)
            match.team1.IngameLoad(save.team1);
        if (save.team2 is not null)
            match.team2.IngameLoad(save.team2);
        if (!config.isEmpty)
            context.IngameLoad(save);
        // The saved active unit may no longer exist in the game.
        if (context is { activeUnit: null, winner: null })
            ActivateNextTeamUnit(context);
        return match;
    }

    /// <summary>Restores all that needs both teams to stand on the field: tokens, the dead with their graves, buffs, bonuses.</summary>
    public void ApplySaveToMatch(Match match, MatchSave save)
    {
        match.IngameLoad(save);
        DropUnknown(match.team1);
        DropUnknown(match.team2);
        Restore(match.team1, save.team1);
        Restore(match.team2, save.team2);
        // Dead units get their buffs back too: these end when the unit is revived, and must then unfreeze the stats that they froze.
        (Unit Unit, UnitSave Saved)[] all =
        [
            .. from unit in (Unit[])[.. match.units, .. match.team1.deadUnits, .. match.team2.deadUnits]
            let saved = save.FindUnit(unit.slotId)
            where saved is not null
            select (unit, saved),
        ];
        foreach ((Unit unit, UnitSave saved) in all)
            RestoreBuffs(match, unit, saved);
        match.RecalculateBonuses();
        // Spells may have changed values since the bonuses were last counted. The saved values hold until they are counted again.
        foreach ((Unit unit, UnitSave saved) in all)
            unit.IngameLoad(saved);
    }

    /// <summary>Chooses who begins, unless the battle is a resumed one.</summary>
    public void PrepareTeamsAndMapForStart(Context context, MatchSave? save, IPreferences preferences)
    {
        if (save is not null)
        {
            CurrentBattle.injection.SetActiveTeam(context.activeTeam);
            return;
        }
        Team first = GetStartTeam(context.match, preferences);
        context.match.SetStartTeam(first);
        context.SetActiveUnit(first.GetTurnUnit());
        context.turn = 1;
    }

    /// <summary>
    /// The team that begins. Where the map leaves it open, chance decides, but the same side never begins more than two battles in a row.
    /// </summary>
    public Team GetStartTeam(Match match, IPreferences preferences)
    {
        if (GivenStartTeam(match) is { } given)
            return given;
        int lastIndex = preferences.GetInt(StartPlayerIndex, -1);
        int lastCount = preferences.GetInt(StartPlayerCount);
        int index = match.randomGenerator.Get(0, 100) < 51 ? 1 : 0;
        if (lastCount >= MostStartsInARow && lastIndex == index && !CurrentBattle.injection.isShared)
            index = 1 - index;
        preferences.SetInt(StartPlayerIndex, index);
        preferences.SetInt(StartPlayerCount, index == lastIndex ? lastCount + 1 : 1);
        return CurrentBattle.injection.playerTeamNo == index + 1 ? match.team1 : match.team2;
    }

    public Team GetStartTeamShort(Match match) =>
        GivenStartTeam(match) ?? (match.randomGenerator.Get(0, 100) > 50 ? match.team1 : match.team2);

    public void GameStartShort(Context context)
    {
        Team first = GetStartTeamShort(context.match);
        // In a match that continues from its middle, the unit that would begin may be gone.
        for (int slot = 0; slot < first.maxIndex && first.GetTurnUnit() is null; slot++)
            first.NewTurn();
        context.SetActiveUnit(first.GetTurnUnit());
        context.turn = 1;
    }

    private static Team? GivenStartTeam(Match match) =>
        match.ground.startTeam switch
        {
            "player" => match.team1,
            "enemy" => match.team2,
            _ => null,
        };

    /// <summary>
    /// Removes heroes that the game no longer has. They had to be created first, since saved values are matched to units by counting
    /// places.
    /// </summary>
    private static void DropUnknown(Team team)
    {
        foreach (Unit unit in team.units.FindAll(unit => GameService.HeroManager.GetById(unit.name) is null))
        {
            if (unit.cell?.unit == unit)
                unit.cell.SetUnit(null);
            team.units.Remove(unit);
        }
    }

    /// <summary>
    /// Moves the dead out of the team, and puts the living into their saved order, since random targets are counted in it.
    /// </summary>
    private static void Restore(Team team, TeamSave? save)
    {
        if (save is null)
            return;
        foreach (UnitSave saved in save.deadUnits)
        {
            if (team.units.Find(unit => unit.slotId == saved.slotId) is not { } dead)
                continue;
            team.RemoveUnitById(dead.id);
            if (saved.grave && dead.cell is { } cell)
                cell.SetGrave(dead.hero.titan);
        }
        Dictionary<string, int> order = save.units.Select((unit, place) => (unit.slotId, place)).ToDictionary();
        Unit[] living = [.. team.units.OrderBy(unit => order.GetValueOrDefault(unit.slotId, int.MaxValue))];
        team.units.Clear();
        team.units.AddRange(living);
    }

    private static void RestoreBuffs(Match match, Unit unit, UnitSave save)
    {
        foreach (BuffSave saved in save.buffs)
        {
            if (GameService.SpellManager.GetById(saved.spell) is not { } spell || saved.operationIndex >= spell.operations.Length)
            {
                Log.Warning($"GameControl.ApplySaveToMatch ~ unable to find the spell of a buff [{saved.spell}]");
                continue;
            }
            unit.RegisterBuff(
                new()
                {
                    caster = match.GetUnitBySlotId(saved.caster) ?? (spell.isSpellBookSpell ? match.team1.spellBook : null),
                    target = match.GetUnitBySlotId(saved.target),
                    spell = spell,
                    operationIndex = saved.operationIndex,
                    value = saved.value,
                    targetRound = saved.targetRound,
                    targetTurn = saved.targetTurn,
                    isInstant = saved.isInstant,
                    roundOfCreation = saved.roundOfCreation - 1,
                }
            );
        }
    }
}
