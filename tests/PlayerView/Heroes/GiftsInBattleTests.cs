/*
 * Compares the numbers in the level-up window's text with those of a unit in a battle. For each
 * hero and each HeroGift the text is made first, then Fight measures the hero before and after the
 * gift is given, and the numbers found by Number must be both results in that order. The gift is
 * taken back afterwards, so that the next one starts from the same hero.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Content;
using Viruzurive.Core.Device;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.PlayerView.Heroes.LevelUp;
using Viruzurive.Tests.Battle;

namespace Viruzurive.Tests.PlayerView.Heroes;

/// <summary>What the window of a new level promises is what the hero then has in a battle.</summary>
public sealed partial class GiftsInBattleTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(12)]
    public void A_choice_says_what_a_battle_then_does(int moreMight)
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_700_000_000);
        BattleContent content = BattleContent.Load(ContentFolder.Find());
        List<string> lies = [];
        foreach (IHero hero in game.Get<IHeroesRepository>().userHeroes)
        {
            hero.SetMight(hero.GetMight(false) + moreMight);
            foreach (HeroGift gift in HeroGift.All)
            {
                // Made before the gift is given, because it tells of the present value and the
                // coming one. The same gift stands in both places, and only the first is read.
                HeroesLevelUpModel.UpgradeHeroInfo info = new(hero, gift, gift, game.Get<HeroPropertiesHelper>(), game.Get<IInterpreter>());
                string[] told = [.. Number().Matches(info.firstEffect).Select(match => match.Value)];
                string[] before = Fight(hero, gift, content, info.firstEffect, game.Get<IInterpreter>());
                // Remembered before GiveTo changes it, for the restoring at the end of the round.
                int points = gift.Get(hero);
                gift.GiveTo(hero);
                string[] after = Fight(hero, gift, content, info.firstEffect, game.Get<IInterpreter>());
                // If a skill does 10 to 12 now and 13 to 15 afterwards, the text must hold 10, 12,
                // 13, 15. A gift that changes nothing in the battle counts as a lie too, even when
                // the text admits it.
                if (!told.SequenceEqual(before.Concat(after)) || before.SequenceEqual(after))
                    lies.Add(
                        $"{hero.id}: {info.firstParamDescription}, {info.firstEffect}; in battle {string.Join('–', before)} and {string.Join('–', after)}"
                    );
                gift.Set(hero, points);
            }
        }
        Assert.True(lies.Count == 0, string.Join('\n', lies));
    }

    /// <summary>
    /// Puts the hero's present attributes on a plain fighter without companions, so nobody else's
    /// gifts touch the result. It returns one number, or two for a skill with a range, written
    /// without regard to culture so that they compare as text.
    /// </summary>
    private static string[] Fight(IHero hero, HeroGift gift, BattleContent content, string told, IInterpreter interpreter)
    {
        HeroPropertiesSrc alone = SmallBattle.Fighter with
        {
            Hitpoints = 0,
            vitality = hero.GetVitality(true),
            might = hero.GetMight(true),
            luck = hero.GetLuck(true),
            regeneration = hero.GetRegeneration(true),
            intelligence = hero.GetIntelligence(true),
            dexterity = hero.GetDexterity(true),
        };
        using SmallBattle battle = new("A..b", heroes: new() { ['A'] = alone, ['b'] = SmallBattle.Fighter }, content: content);
        Unit unit = battle['A'];
        // The gift's name decides which value it should move. Any name not listed is taken for
        // strength, which is measured by a skill.
        int[] values = gift.name switch
        {
            "LUCK" => [unit.luck],
            "INTELLIGENCE" => [unit.intelligence],
            "REGENERATION" => [unit.regeneration],
            "VITALITY" => [unit.maxhp],
            "DEXTERITY" => [unit.dexterity],
            _ => Strength(),
        };
        return [.. values.Select(value => value.ToString(CultureInfo.InvariantCulture))];

        int[] Strength()
        {
            // The text begins with the name of the skill it describes, and that tells which of the
            // three to measure. First throws when none of them fits.
            IHeroCommand skill = new[] { hero.firstCommand!, hero.secondCommand!, hero.thirdCommand! }.First(one =>
                told.StartsWith(interpreter.Translate(one.nameId), StringComparison.Ordinal)
            );
            Spell spell = GameService.SpellManager.GetById(skill.commandId)!;
            spell.operations.First(one => one.operation == "hp").CalculateValue(unit, spell, out int least, out int most);
            // The text gives a single number when both ends are equal, and so must this. The sign
            // is dropped because Number finds digits only.
            return least == most ? [Math.Abs(least)] : [Math.Abs(least), Math.Abs(most)];
        }
    }

    /// <summary>
    /// Signs and units fall away: from "+12%" only "12" is left.
    /// </summary>
    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();
}
