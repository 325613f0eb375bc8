/*
 * Checks the lines that tell what a team's heroes do for each other: that they fit into their
 * window, and that they are true. For the first, CompanyWords puts every team of three into words
 * and the longest are laid into a real TowerLadderView. For the second, the gifts that Company
 * lists for a hero are compared with the mods that a SmallBattle really hands out. Heroes come
 * from a WindowlessGame in both tests, and their levels are set before anything is asked about
 * them.
 */
using System.Text.RegularExpressions;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.Tower;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Definitions;
using Viruzurive.PlayerView.Heroes;
using Viruzurive.Tests.Battle;
using Viruzurive.Tests.Core.Windows;

namespace Viruzurive.Tests.PlayerView.Heroes;

public sealed class CompanyTests
{
    [Theory]
    [InlineData("en")]
    [InlineData("ru")]
    public void There_is_room_for_whatever_a_team_does_for_itself(string language)
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_700_000_000);
        using WindowStage stage = new();
        TextSheets texts = new(ContentFolder.Find()) { language = language };
        CompanyWords words = new(
            new(game.Get<IHeroKindredLevelsRepository>()),
            game.Get<HeroPropertiesHelper>(),
            new LocalizationTableInterpreter(texts)
        );
        // Copied into an array because the query below goes through the heroes three times over,
        // and the levels set here must be on the very heroes it reads.
        IHero[] heroes = [.. game.Get<IHeroesRepository>().userHeroes];
        foreach ((int place, IHero hero) in heroes.Index())
            hero.currentLevel = 30 + place;
        // The ordinal comparisons let each team through once, in the order of its ids: five heroes
        // would give 10 teams instead of 125 combinations. Tags are cut out before measuring,
        // since they take no room on the screen. The number of letters only approximates the
        // width, which is why 20 candidates are tried and not just the longest.
        string[] longest =
        [
            .. (
                from a in heroes
                from b in heroes
                from c in heroes
                where string.CompareOrdinal(a.id, b.id) < 0 && string.CompareOrdinal(b.id, c.id) < 0
                select words.TellOf([a, b, c])
            )
                .OrderByDescending(static told => Regex.Replace(told, "<.*?>", "").Length)
                .Take(20),
        ];
        // The tower's window is the narrower one.
        TowerLadderView window = stage.Make<TowerLadderView>("Metagame/UI/Widgets/TowerLadderWidget");
        window.Open();
        stage.Run(.5f);
        // Single throws unless the window has exactly one such line, so the test can't pass by
        // measuring nothing.
        CompanyLine line = window.sceneObject.FindAll<CompanyLine>().Single();
        foreach (string told in longest)
        {
            line.text.text = told;
            // A key without a translation would be short and fit well, so it has to be caught
            // separately.
            Assert.DoesNotContain("ID_", told);
            Assert.Empty(Overflows.In(line.sceneObject));
        }
    }

    /// <summary>The window in which a team is chosen promises what its heroes then do for each other.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(30)]
    public void What_a_hero_gives_to_others_he_gives_in_a_battle(int level)
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_700_000_000);
        BattleContent content = BattleContent.Load(ContentFolder.Find());
        Company company = new(game.Get<IHeroKindredLevelsRepository>());
        // Gathered over all heroes, so that one run names everyone whose promise is wrong.
        List<string> lies = [];
        foreach (IHero hero in game.Get<IHeroesRepository>().userHeroes)
        {
            hero.currentLevel = level;
            // Whatever the hero's race, the other one differs from it: an ELF gets ORC, anyone
            // else gets ELF.
            string race = hero.heroRace!.id,
                other = race == "ELF" ? "ORC" : "ELF";
            HeroPropertiesSrc giver = SmallBattle.Fighter with { raceName = race, className = hero.heroClass!.id, initialLevel = level },
                kin = SmallBattle.Fighter with { raceName = race },
                stranger = SmallBattle.Fighter with { raceName = other },
                dead = SmallBattle.Fighter with { raceName = "UNDEAD" };
            // B, C: his race and another, beside him; D, E: likewise, far away. So stand f and g, h and i, who are the enemies.
            using SmallBattle battle = new(
                "BAf....Dh\nC.g....Ei",
                heroes: new()
                {
                    ['A'] = giver,
                    ['B'] = kin,
                    ['C'] = stranger,
                    ['D'] = kin,
                    ['E'] = stranger,
                    ['f'] = stranger,
                    ['g'] = dead,
                    ['h'] = stranger,
                    ['i'] = dead,
                },
                content: content
            );
            // The mods read below are worked out by this call, so it must come first.
            battle.match.RecalculateBonuses();
            // Only mods that A owns count, since the other fighters may have gifts too. A himself
            // isn't among the signs, so what he gives himself is not compared, nor is
            // inputHealingBonusFixed.
            string[] done =
            [
                .. from sign in "BCDEfghi"
                from mod in battle[sign].upgrade.mods
                where mod.modOwnerId == battle['A'].id && mod.stat != UnitRpgParamMod.Name.inputHealingBonusFixed
                select $"{sign} {mod.stat} {mod.value}",
            ];
            // Turns each promise into the places on the field that it should reach, in the same
            // wording as above. A gift to his own race must give one line for B beside him and one
            // for D far away. The last case is for enemies near and far but without the undead g
            // and i.
            string[] told =
            [
                .. from gift in company.GiftsOf(hero)
                from sign in gift.Reach switch
                {
                    CompanyReach.OwnRace => "BD",
                    CompanyReach.Friends => "BCDE",
                    CompanyReach.FriendsBeside => "BC",
                    CompanyReach.EnemiesBeside => "fg",
                    _ => "fh",
                }
                select $"{sign} {gift.Stat} {gift.Amount}",
            ];
            // Sorted on both sides, because the order of gifts and mods means nothing. A gift that
            // arrives twice still shows, as it makes one list longer.
            if (!done.Order().SequenceEqual(told.Order()))
                lies.Add($"{hero.id}: told {string.Join(", ", told.Order())}; done {string.Join(", ", done.Order())}");
        }
        Assert.True(lies.Count == 0, string.Join('\n', lies));
    }
}
