using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Steps;

/// <summary>How the next enemies come to the field on which the last ones have fallen.</summary>
public sealed partial class GameControl
{
    /// <summary>Everybody leaves the field, and whoever stands in the first team steps onto it anew, in the old order.</summary>
    /// <param name="keepsPlaces">Otherwise they begin where the map begins.</param>
    /// <param name="withFallen">Whoever has fallen gets up again.</param>
    /// <returns>Each with the unit that fights on for him.</returns>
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

    /// <summary>Once both teams stand there: nothing lies under them, and the rest of the field is full again.</summary>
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

    /// <summary>The same for a wave that was broken off: it goes on as it was left.</summary>
    public void ResumeWave(Context context, MatchSave save)
    {
        GameService.MapLoader.SetUpTeamsMaxUnits(context.match, save);
        ApplySaveToMatch(context.match, save);
        context.IngameLoad(save);
    }
}
