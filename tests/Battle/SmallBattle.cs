/*
 * Builds a complete match from a few lines of text, so that tests of the rules need no level
 * files. The constructor makes a hero for each letter, starts a GameService with them, turns the
 * drawing into a GroundJson, creates the match and places the units, and only then sets up the
 * context. Tests reach units by their letter and cells by their coordinates. Service, injection
 * and current match are static, so one battle must be disposed before the next one is built.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Tests.Battle;

/// <summary>
/// A battle on a drawn field, its highest row first: dots are floor, blanks are holes, capital letters are units of the first team,
/// small ones of the second. Any other sign is a thing of the landscape.
/// </summary>
internal sealed class SmallBattle : IDisposable
{
    /// <summary>
    /// Keyed by the sign in the drawing. Placing a letter again overwrites its entry, so each
    /// letter should be drawn once.
    /// </summary>
    private readonly Dictionary<char, Unit> units = [];
    private readonly GameService service;

    /// <param name="heroes">Those that aren't plain fighters with 100 health and might 1.</param>
    public SmallBattle(
        string field,
        Dictionary<char, LandscapeObject>? things = null,
        Dictionary<char, HeroPropertiesSrc>? heroes = null,
        BattleContent? content = null,
        IBattleInjection? injection = null
    )
    {
        string[] rows = field.Split('\n');
        // The id is replaced even for heroes that the test passes in, because Place looks them up
        // by IdOf.
        HeroPropertiesSrc[] fighters =
        [
            .. field.Where(char.IsLetter).Select(sign => (heroes?.GetValueOrDefault(sign) ?? Fighter) with { id = IdOf(sign) }),
        ];
        content ??= new();
        GameService.Get = null;
        service = new(
            content with
            {
                heroes = [.. fighters, new() { id = "SPELL_BOOK_UNIT" }],
                objects = things is null ? [] : [.. things.Values],
            },
            new BattleGameConfig()
        );
        service.Start();
        CurrentBattle.SetInjection(injection);

        GroundJson map = Draw(rows, things ?? []);
        map.genTokenData =
        [
            .. content.tokens.Select(kind => new TokenData
            {
                id = kind.id,
                startingWeight = 1,
                refillProbability = 1,
                generate = true,
                refill = true,
            }),
        ];
        match = GameService.MapLoader.CreateMatch(map, "small");
        // A fixed seed gives each run of a test the same chances.
        match.randomGenerator = new(1);
        // The first text row is the highest, while y grows from the bottom: of three rows, row 0
        // gets y = 2 and row 2 gets y = 0.
        for (int row = 0; row < rows.Length; row++)
        for (int x = 0; x < rows[row].Length; x++)
            if (char.IsLetter(rows[row][x]))
                Place(rows[row][x], new(x, rows.Length - 1 - row));
        // Comes after the placing, when the teams have their units.
        GameService.MapLoader.SetUpTeamsMaxUnits(match, null);
        context.Init(match);
    }

    public static HeroPropertiesSrc Fighter { get; } =
        new()
        {
            Hitpoints = 100,
            might = 1,
            speed = 3,
        };

    public Match match { get; }
    public Context context { get; } = new();

    public Unit this[char sign] => units[sign];
    public GroundCell this[int x, int y] => match.ground.GetCell(x, y)!;

    /// <param name="operations">The spell's operations. They belong to its first step unless they name another one.</param>
    public static Spell Spell(string input, params SpellOperationSrc[] operations) =>
        Spell(
            new SpellSrc
            {
                id = "TEST",
                input = input,
                operations = operations,
            }
        );

    /// <summary>
    /// Operations that name no step have order 0 and are moved to step 1; other orders stay. The
    /// source isn't changed, since the records are copied.
    /// </summary>
    public static Spell Spell(SpellSrc src) =>
        GameService.SpellManager.CreateSpells([
            src with
            {
                operations = [.. src.operations.Select(operation => operation.order == 0 ? operation with { order = 1 } : operation)],
            },
        ])[0];

    public void LayToken(GroundCell cell, TokenTypeEnum type, int power = 1) =>
        match.CreateToken(new() { id = type.ToString(), resources = [new(type, power)] }).SetPos(cell.pos);

    /// <summary>Covers the field with tokens, since units walk only over tokens.</summary>
    public void CoverWithTokens(TokenTypeEnum type)
    {
        // Cells with a unit are left out, so nobody stands on a token at the start.
        foreach (GroundCell cell in match.ground.cells)
            if (cell.CanContainToken && cell.unit is null)
                LayToken(cell, type);
    }

    public void Dispose()
    {
        CurrentBattle.SetInjection(null);
        CurrentBattle.SetMatch(null);
        GameService.Get = null;
    }

    /// <summary>
    /// Both teams' heroes share one list, so the case of the letter must survive in the id: 'A'
    /// becomes "A", 'a' becomes "ENEMY_A".
    /// </summary>
    private static string IdOf(char sign) => char.IsUpper(sign) ? sign.ToString() : "ENEMY_" + char.ToUpperInvariant(sign);

    private static GroundJson Draw(string[] rows, Dictionary<char, LandscapeObject> things)
    {
        GroundJson map = new()
        {
            size = new(rows.Max(row => row.Length), rows.Length),
            cells = [],
            groundNames = new() { [0] = "", [1] = "GRASS" },
            objectsNames = new() { [0] = "" },
        };
        // Index 0 is taken by the empty name, which means no thing, so the things are numbered
        // from 1.
        foreach (LandscapeObject thing in things.Values)
            map.objectsNames.Add(map.objectsNames.Count, thing.id);
        // Cells are listed from the lowest row up, the same turn of the y axis that the
        // constructor makes when it places units. Both must change together.
        foreach (string row in rows.Reverse())
            for (int x = 0; x < map.size.x; x++)
            {
                // Rows may differ in length: a short one is filled up with holes to the width of
                // the longest. Letters count as floor, so there is ground beneath each unit.
                char sign = x < row.Length ? row[x] : ' ';
                map.cells.Add(
                    new()
                    {
                        id = sign == ' ' ? 0 : 1,
                        oId = things.TryGetValue(sign, out LandscapeObject? thing) ? map.objectsNames.Values.ToList().IndexOf(thing.id) : 0,
                    }
                );
            }
        return map;
    }

    private void Place(char sign, IntVector2 pos)
    {
        Team team = char.IsUpper(sign) ? match.team1 : match.team2;
        Unit unit = team.CreateUnit(IdOf(sign), $"SLOT_{sign}");
        // CreateUnit has already added the unit to its team, so its index is the last one.
        unit.index = team.units.Count - 1;
        unit.SetPos(pos);
        if (unit.hero.titan)
            unit.ApplyTitanData(GameService.HeroManager);
        units[sign] = unit;
    }
}
