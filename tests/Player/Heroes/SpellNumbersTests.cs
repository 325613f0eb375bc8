/*
 * Compares the numbers in the descriptions of hero commands with the battle rules. For each
 * command of each hero, a small battle is set up with the hero's might, and the card's range for
 * an operation is checked twice: exactly against the value the rules calculate, and with some
 * tolerance against the health changes seen in many real casts. Differences are gathered in a
 * list, so that one run reports them all. A separate test checks the order in which the elements
 * of a price are written.
 */
using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Casting;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Content;
using Viruzurive.Core.Device;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Tests.Battle;

namespace Viruzurive.Tests.Player.Heroes;

/// <summary>What a hero's card says of his spells is what the same spells do in a battle.</summary>
public sealed class SpellNumbersTests : IDisposable
{
    private const int Casts = 1000;
    /// <summary>
    /// The letters are fighters and the dots are empty cells. A, the caster, stands in the middle
    /// of the block, so that there are others close by for a spell to reach.
    /// </summary>
    private const string Field = ".......\n.......\n..bCd..\n..eAf..\n..gHi..\n.......\n.......";

    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;
    private readonly BattleContent content = BattleContent.Load(ContentFolder.Find());

    public SpellNumbersTests()
    {
        game = new(folder.path, 1_700_000_000);
    }

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Every_price_has_the_same_order()
    {
        string[] order = ["wind", "earth", "fire", "water"];
        CommandDescriptionInterpreter texts = new(game.Get<IInterpreter>());
        string label = game.Get<IInterpreter>().Translate("ui/tooltip_cost");
        HashSet<string> seen = [];
        foreach (IHero hero in game.Get<IHeroesRepository>().userHeroes)
        foreach (IHeroCommand command in (IHeroCommand[])[hero.firstCommand!, hero.secondCommand!, hero.thirdCommand!])
        {
            string price = texts.TranslateWithPriceNewLine(command, 1, hero, false);
            // The elements that occur in the text, sorted by where they occur. Intersect keeps the
            // sequence of the first list, so a text with fire before earth gives fire, earth here
            // but earth, fire below, and the test fails.
            string[] elements =
            [
                .. order.Where(element => price.Contains($"\"{element}\"")).OrderBy(element => price.IndexOf($"\"{element}\"")),
            ];
            Assert.Equal(order.Intersect(elements), elements);
            // The label is followed directly by markup if the price names an element, and by a
            // space if it names none.
            Assert.Contains(label + (elements.Length > 0 ? "<" : " "), price, StringComparison.Ordinal);
            seen.UnionWith(elements);
        }
        // Without this the test would also pass if no price named an element.
        Assert.Equal(order.Length, seen.Count);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(15)]
    public void A_card_and_a_thousand_casts_agree(int moreMight)
    {
        HeroPropertiesHelper helper = game.Get<HeroPropertiesHelper>();
        List<string> lies = [];
        int compared = 0;
        foreach (IHero hero in game.Get<IHeroesRepository>().userHeroes)
        {
            // The second case raises the might, so that a card which is right only for the
            // starting value is found out.
            hero.SetMight(hero.GetMight(false) + moreMight);
            int might = hero.GetFinalMight(true, helper);
            foreach (IHeroCommand command in (IHeroCommand[])[hero.firstCommand!, hero.secondCommand!, hero.thirdCommand!])
            {
                using SmallBattle battle = new(Field, heroes: Fighters(hero), content: content);
                Unit caster = battle['A'];
                Spell spell = GameService.SpellManager.GetById(command.commandId)!;
                for (int i = 0; i < spell.operations.Length; i++)
                {
                    // The numbers that the battle's HUD shows.
                    spell.operations[i].CalculateValue(caster, spell, out int least, out int most);
                    // The pattern with var matches whatever comes and only gives the pair a name.
                    // The battle counts damage and healing with different signs, so its values are
                    // compared without them.
                    if (Said(command, i, might, hero) is var said && said != (Math.Abs(least), Math.Abs(most)))
                        lies.Add($"{command.commandId}, operation {i + 1}: card {said}, battle {(least, most)}");
                }
                // Only operations that changed somebody's health are in the result, so others are
                // compared by the calculation above but not here.
                foreach ((int index, (int min, int max)) in Cast(battle, spell))
                {
                    // Operations that depend on a number of cells are skipped: the card shows their value for a single cell.
                    if (command.GetOperation(index).algorithm is "long" or "short")
                        continue;
                    compared++;
                    if (Said(command, index, might, hero) is var said && !Covers(said, min, max))
                        lies.Add($"{command.commandId}, operation {index + 1}: card {said}, done {(min, max)}");
                }
            }
        }
        Assert.True(lies.Count == 0, string.Join('\n', lies));
        // Guards against a run in which hardly any operation reached the comparison and the list
        // of lies stayed empty for that reason.
        Assert.InRange(compared, 30, 200);
    }

    private static (int Min, int Max) Said(IHeroCommand command, int index, int might, IHero hero) =>
        (
            command.GetOperation(index).GetMinPower(might, hero, command.IsAdjacent(), true),
            command.GetOperation(index).GetMaxPower(might, hero, command.IsAdjacent(), true)
        );

    // A thousand casts come close to both ends of the range, but may not reach them.
    private static bool Covers((int Min, int Max) said, int min, int max) =>
        min >= said.Min
        && max <= said.Max
        && min - said.Min <= 1 + (said.Max - said.Min) / 50
        && said.Max - max <= 1 + (said.Max - said.Min) / 50;

    /// <summary>Creates fighters without luck, equipment or influence on each other, and with so much health that nobody falls.</summary>
    private static Dictionary<char, HeroPropertiesSrc> Fighters(IHero hero)
    {
        HeroPropertiesSrc patient = SmallBattle.Fighter with { Hitpoints = 1_000_000, luck = 0, vitality = 1000 };
        // The letters are the keys, so a letter may stand only once in the field: ToDictionary
        // throws on a second one.
        Dictionary<char, HeroPropertiesSrc> fighters = Field.Where(char.IsLetter).ToDictionary(sign => sign, _ => patient);
        // Only the caster has the hero's might, without equipment.
        fighters['A'] = patient with { might = hero.GetMight(false) };
        return fighters;
    }

    /// <returns>The least and the most that each operation did to anybody's health.</returns>
    private static Dictionary<int, (int Min, int Max)> Cast(SmallBattle battle, Spell spell)
    {
        Dictionary<int, (int Min, int Max)> done = [];
        (Unit Unit, IntVector2 Place, UnitRpgParam Gifts)[] places =
        [
            .. battle.match.units.Where(unit => unit.cell is not null).Select(unit => (unit, unit.pos, unit.upgrade.initial)),
        ];
        Unit caster = battle['A'];
        for (int i = 0; i < Casts; i++)
        {
            foreach ((Unit unit, IntVector2 place, UnitRpgParam gifts) in places)
            {
                unit.RemoveAllBuffs();
                // The properties are put back before the stats are applied, so that the stats come
                // from the restored values.
                unit.upgrade.initial = gifts;
                unit.upgrade.ApplyStats();
                if (unit.pos != place)
                    unit.SetPos(place);
                // Half of the million hit points leaves room both for damage and for healing, so
                // that neither is cut off at an end.
                unit.stat[Stat.Hp].directValue = 500_000;
            }
            // Used spells and spent elements would otherwise stop the casts that follow.
            caster.ResetUsedSpells();
            (caster.fire, caster.air, caster.earth, caster.water) = (50, 50, 50, 50);
            // A spell that needs a target gets the first cell its rule offers, and other spells
            // get null.
            GroundCell? cell = spell.inputRule.needTargetSelection ? spell.inputRule.Get(caster, spell).FirstOrDefault() : null;
            foreach (StepEvent.SpellCast cast in CastStep.Take(battle.context, caster, spell, cell).Of<StepEvent.SpellCast>())
            foreach (SpellOperationBlock block in cast.action.operationBlocks)
            foreach (
                SpellOperationActionStat change in block
                    .operations.OfType<SpellOperationActionStat>()
                    .Where(change => change.stat == Stat.Hp && change.change != 0)
            )
            {
                // The block knows the operation it came from, and its place in the spell is the
                // index that the card uses too.
                int index = Array.IndexOf(spell.operations, block.operation),
                    amount = Math.Abs(change.change);
                // Widens the known range by the new amount: changes of -12, -15 and -10 give (12,
                // 12), (12, 15) and (10, 15).
                done[index] = done.TryGetValue(index, out (int Min, int Max) known)
                    ? (Math.Min(known.Min, amount), Math.Max(known.Max, amount))
                    : (amount, amount);
            }
        }
        return done;
    }
}
