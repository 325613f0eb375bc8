/*
 * Checks that a hero whose health is 0 drops out of the attack team when the map is entered, and
 * that he can be added again once his health has changed. The team is written through the storage
 * and read back through the attack model.
 */
using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Warmode;

public sealed class FallenHeroesTests
{
    private const int Province = 2;

    [Fact]
    public void Whoever_fell_leaves_the_team_until_the_player_wants_him_again()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true, before: preferences =>
        {
            // The cast gives the collection expression a type, which foreach can't infer for it.
            foreach (string lesson in (string[])["CITYBUILDER_INTRO_INFO", "HEAL_ALL_HEROES"])
                preferences.SetInMap("collection_" + TutorialStorage.STORAGE_ID, "SC_" + lesson, "1");
        });
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        string[] heroes = [.. game.Services.Require<IHeroesRepository>().unlockedUserHeroes.Take(3).Select(hero => hero.id)];
        IWarmodeStorage storage = game.Services.Require<IWarmodeStorage>();
        // The places are 0, 1 and 2, and the first hero is the one to fall, so heroes[1..] is the
        // team that must remain, in the same order.
        for (int place = 0; place < heroes.Length; place++)
            storage.SetAttackTeamHero(heroes[place], place);
        storage.SetHeroHealth(heroes[0], 0);
        game.EnterWarmode();
        WarmodeAttackModel model = game.Services.Require<WarmodeAttackModel>();
        Assert.Equal(heroes[1..], model.GetAttackTeam());

        // The changed health alone must not bring him back, not even when a province is chosen.
        // Only the explicit call at the end does.
        storage.SetHeroHealth(heroes[0], -1);
        model.SetProvince(game.Victim(game.Services.Require<IProvincesProvider>().GetProvinceBy(Province)!));
        Assert.Equal(heroes[1..], model.GetAttackTeam());
        Assert.DoesNotContain(heroes[0], storage.GetAttackTeamHeroes());
        Assert.True(model.TryAddHeroToAttackTeam(heroes[0]));
    }
}
