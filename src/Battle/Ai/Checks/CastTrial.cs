using Viruzurive.Battle.Ai.SpellFilters;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;

namespace Viruzurive.Battle.Ai.Checks;

/// <summary>
/// Puts each hero into the middle of a fight, with wounded friends, enemies at every distance and elements for everything. If no bot casts
/// a spell there, bots never cast it.
/// </summary>
public static class CastTrial
{
    private const string Spells = "Configs/SpellsConfig.json";
    private const int Side = 11;
    private const int Plenty = 20;

    /// <summary>How often each hero is tried: some spells hit random targets, so a single try says little.</summary>
    private const int Tries = 20;

    public static IEnumerable<ContentFault> Run(BattleContent content)
    {
        HeroPropertiesSrc[] heroes = [.. content.heroes.Where(hero => hero is { systemCharacter: false, skinOfHero: "" })];
        if (heroes.FirstOrDefault(hero => !hero.titan) is not { id: var other })
            yield break;
        GroundJson map = CreateMap();
        foreach (HeroPropertiesSrc hero in heroes)
        {
            LevelConfig level = new()
            {
                levelName = "trial",
                player = [hero.id, other, other],
                enemy = [other, other, other, other],
            };
            Context context = new();
            Match match = GameService.GameControl.CreateMatch(context, level, map, save: null, new RandomGenerator(1));
            foreach (Unit unit in match.units)
            {
                unit.hp = unit.maxhp / 2;
                unit.fire = unit.air = unit.earth = unit.water = Plenty;
            }
            Unit caster = match.team1.units[0];
            foreach (Spell spell in caster.spellsForUse)
                if (!Enumerable.Range(0, Tries).Any(_ => IsCast(caster, spell)))
                    yield return new(Spells, spell.id, $"no bot would ever cast it for {hero.id}: it changes nothing that bots look at");
            match.Release();
        }
        CurrentBattle.SetMatch(null);
    }

    private static bool IsCast(Unit caster, Spell spell)
    {
        List<AiContext> variants = AiVariantsHelper
            .GetPossibleActions(caster, resourcesTest: true)
            .FindAll(variant => variant.spell == spell);
        return spell.inputRule.isRandomTarget && variants.Count > 0
            || AiSpellFilterSelector.FilterVariants(new() { caster = caster }, variants, new(), []).Count > 0;
    }

    private static GroundJson CreateMap()
    {
        GroundJson map = new()
        {
            size = new(Side, Side),
            groundNames = new() { [0] = "", [1] = "GRASS" },
            // Titans also cover the cells behind them and to their right, which must stay free.
            spawn = new()
            {
                ["SPAWN_PLAYER1_1"] = new(5, 5),
                ["SPAWN_PLAYER2_1"] = new(4, 5),
                ["SPAWN_PLAYER3_1"] = new(5, 4),
                ["SPAWN_ENEMY1_1"] = new(6, 4),
                ["SPAWN_ENEMY2_1"] = new(5, 7),
                ["SPAWN_ENEMY3_1"] = new(8, 8),
                ["SPAWN_ENEMY4_1"] = new(9, 5),
            },
        };
        map.Validate();
        foreach (GroundCellJson cell in map.cells!)
            cell.id = 1;
        return map;
    }
}
