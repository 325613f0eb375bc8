using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Warmode;

public sealed class FallenHeroesTests : IDisposable
{
    private const int Province = 2;

    private readonly FreshFolder folder = new();
    private readonly GameStage game;
    private readonly string[] heroes;

    public FallenHeroesTests()
    {
        game = new(folder.path, toMenu: true, before: preferences =>
        {
            foreach (string lesson in (string[])["CITYBUILDER_INTRO_INFO", "HEAL_ALL_HEROES"])
                preferences.SetInMap("collection_" + TutorialStorage.STORAGE_ID, "SC_" + lesson, "1");
        });
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        heroes = [.. game.Services.Require<IHeroesRepository>().unlockedUserHeroes.Select(hero => hero.id)];
        for (int place = 0; place < 3; place++)
            storage.SetAttackTeamHero(heroes[place], place);
        Wound(heroes[0], 0);
        game.EnterWarmode();
        Attack();
    }

    private IWarmodeStorage storage => game.Services.Require<IWarmodeStorage>();
    private WarmodeAttackModel model => game.Services.Require<WarmodeAttackModel>();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Whoever_fell_leaves_the_team_until_he_is_well()
    {
        Assert.Equal([heroes[1], heroes[2]], model.GetAttackTeam());
        Wound(heroes[0], 3);
        Attack();
        Assert.Equal([heroes[1], heroes[2]], model.GetAttackTeam());
        Wound(heroes[0], -1);
        Attack();
        Assert.Equal(heroes.Take(3).Order(), model.GetAttackTeam().Order());
        Assert.Empty(storage.fallenOfAttackTeam);
    }

    [Fact]
    public void Whoever_takes_his_place_keeps_it()
    {
        IHero other = game
            .Services.Require<IHeroesRepository>()
            .userHeroes.First(hero => !heroes.Contains(hero.id) && hero.skinOfHero.Length == 0);
        other.currentLevel = 1;
        Assert.True(model.TryAddHeroToAttackTeam(other.id));
        model.RemoveHeroFromAttackTeam(heroes[1]);
        Wound(heroes[0], -1);
        Attack();
        Assert.Equal(new[] { other.id, heroes[2] }.Order(), model.GetAttackTeam().Order());
    }

    private void Wound(string hero, int health)
    {
        int now = game.Services.Require<IClock>().gameTime;
        storage.SetHeroHealth(hero, health);
        storage.SetHeroHealStartTime(hero, now);
        storage.SetHeroHealUpdateTime(hero, now);
    }

    private void Attack() => model.SetProvince(game.Victim(game.Services.Require<IProvincesProvider>().GetProvinceBy(Province)!));
}
