using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Steps;

/// <summary>The part that brings the next enemies to the field on which the last ones have fallen.</summary>
public sealed partial class GameControl
{
    /// <summary>Clears the field of both teams, and creates the units of the first team anew in their old order.</summary>
    /// <param name="keepsPlaces">Whether the units stay where they stood; otherwise they begin at the map's starting places.</param>
    /// <param name="withFallen">Whether fallen units get up again.</param>
    /// <returns>Each old unit with the new one that replaces it.</returns>
    public IReadOnlyList<(Unit Old, Unit New)> RenewTeam(Match match, bool keepsPlaces, bool withFallen = false)
    {
        if (withFallen)
            foreach (Unit fallen in match.team1.deadUnits.ToArray())
                match.team1.ReviveUnit(fallen);
        Unit[] standing = [.. match.team1.units.Where(unit => unit.alive || withFallen).OrderBy(static unit => unit.index)];
        foreach (GroundCell cell in match.ground.cells)
        {
            cell.RemoveGrave(force: true);
            cell.SetUnit(null);
            cell.SetUnitRef(null);
        }
        match.team1.Reset();
        match.team2.Reset();
        match.team1.spellBook?.ResetMana();
        match.team1.spellBook?.ResetUsedSpells();
        match.ids.nextUnit = (match.team1.spellBook?.id ?? -1) + 1; // as in a battle that is taken up from its save
        List<(Unit, Unit)> renewed = [];
        foreach (Unit old in standing)
        {
            if (GameService.MapLoader.LoadUnit(match, old.name, playerTeam: true, save: null) is not { } unit)
                continue;
            if (keepsPlaces)
                unit.SetPos(old.pos);
            renewed.Add((old, unit));
        }
        return renewed;
    }

    /// <summary>
    /// Prepares a wave once both teams are on the field: removes the tokens under units, and fills all other empty cells.
    /// </summary>
    public void PrepareWave(Context context)
    {
        Match match = context.match;
        GameService.MapLoader.SetUpTeamsMaxUnits(match, save: null);
        context.Init(match);
        context.startSequenceIndex = 0;
        foreach (GroundCell cell in match.ground.cells)
            if (cell is { token: { } token } && (cell.unit ?? cell.unitRef) is not null)
                match.RemoveToken(token);
        GameService.MapGenerator.ReplaceEmptyTilesWithTokens(match);
    }

    /// <summary>Prepares a wave that was interrupted: it continues from its save.</summary>
    public void ResumeWave(Context context, MatchSave save)
    {
        GameService.MapLoader.SetUpTeamsMaxUnits(context.match, save);
        ApplySaveToMatch(context.match, save);
        context.IngameLoad(save);
    }
}
