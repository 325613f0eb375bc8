using Viruzurive.Core.Services;
using Viruzurive.Game.Metagame.Economy;
using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Metagame.Heroes.Health;
using Viruzurive.Game.Metagame.Quests.Adventures;
using Viruzurive.Game.Metagame.Warmode;
using Viruzurive.Game.Metagame.Warmode.Healing;
using Viruzurive.Game.Metagame.Warmode.Provinces;
using Viruzurive.Game.Start.Windowless;

namespace Viruzurive.Bench.Campaign;

/// <summary>An evening's battles: the weakest neighbour first, the way out of a chapter last.</summary>
internal sealed class Conquest(Player player)
{
    public const double RoundMinutes = .75;

    private const double BattleMinutes = 1.2, Courage = .6, Sure = .85;
    private const int TeamSize = 3, Rehearsals = 8, MostWaits = 4, Choices = 3;
    private const float Well = .85f;

    private int waits;

    private WindowlessGame game => player.game;
    private IHeroesHealthProvider health => game.Get<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);

    /// <returns>Whether he goes on afterwards.</returns>
    public bool Go(WindowlessMap map)
    {
        IProvince[] targets = [.. map.targets.OrderBy(Strength).Take(Choices)];
        if (targets.Length == 0) return false;
        string[] team = Best();
        Heal(team);
        team = Best();
        if (team.Length == 0) return Wait();
        if (targets.FirstOrDefault(target => !target.GetEnemyDefenders().Any()) is { } free)
        {
            map.Attack(free, team);
            game.EndFrame();
            return true;
        }
        (IProvince target, double hope) = targets.Select(target => (target, Hope(team, target))).MaxBy(choice => choice.Item2 >= Courage ? 2 - Array.IndexOf(targets, choice.target) / 10.0 : choice.Item2);
        if (hope >= Sure && WithNewcomer(team) is { } young && Hope(young, target) >= Sure) team = young;
        else if (hope < Courage && waits < MostWaits && game.chance.Get(0, 2) == 0) return Wait();
        Fight(map, target, team, hope);
        return true;
    }

    /// <summary>Looks at something else until his heroes are better.</summary>
    private bool Wait()
    {
        player.Spend(2);
        return ++waits <= MostWaits;
    }

    private void Fight(WindowlessMap map, IProvince target, string[] team, double hope)
    {
        bool isArmy = target.hasEnemyArmy, isNew = !game.Get<IWarmodeStorage>().GetProvinceWasConquestByUser(target.id);
        if (!isArmy && isNew) player.diary.Try(target, new(game, target.map, Strongest(), target.GetEnemyDefenders()));
        game.choices.mostForBooster = hope < Sure && game.Get<ICurrencyRepository>().GetCurrencyAmount("res2") > 80 ? 4 : 0;
        if (map.Attack(target, team) is not { } battle) return;
        player.diary.Fight(target, battle.isWon, isArmy, isNew);
        if (battle.isWon && target.chapterExit && game.Get<IWarmodeStorage>().currentChapter == 4) player.isDone = true;
        player.Spend(BattleMinutes + RoundMinutes * battle.rounds);
    }

    private double Strength(IProvince province) =>
        province.GetEnemyDefenders().Sum(id => game.Get<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY).GetHeroBy(id)!.currentLevel + 2) + (province.chapterExit ? 1000 : 0);

    private double Hope(string[] team, IProvince province) =>
        (new Rehearsal(game, province.map, team, province.GetEnemyDefenders()).Chance(Rehearsals, game.chance.Get(0, int.MaxValue), isWell: false) * Rehearsals + 1) / (Rehearsals + 2);

    private IEnumerable<IHero> AtHome() => game.Get<IHeroesRepository>().unlockedUserHeroes.Where(hero => hero.skinOfHero.Length == 0 && !game.Get<IAdventureParticipant>().Is(hero.id));
    private float ShareOf(IHero hero) => (float)health.GetHeroHealth(hero.id) / health.GetHeroMaxHealth(hero.id);

    /// <summary>As if everybody were well.</summary>
    private string[] Strongest() => Mix(AtHome().OrderByDescending(hero => hero.currentLevel));
    private string[] Best() => Mix(AtHome().Where(hero => health.GetHeroHealth(hero.id) > 0).OrderByDescending(hero => hero.currentLevel + 6 * ShareOf(hero)));

    /// <summary>Somebody who can take blows, somebody who helps, and whoever is best of the others.</summary>
    private static string[] Mix(IEnumerable<IHero> order)
    {
        IHero[] ready = [.. order];
        IHero? front = Array.Find(ready, hero => hero.heroClass?.id == "TANK"), back = Array.Find(ready, hero => hero.heroClass?.id is "HEALER" or "SUPPORT");
        return [.. new[] { front, back }.OfType<IHero>().Concat(ready.Where(hero => hero != front && hero != back)).Take(TeamSize).Select(hero => hero.id)];
    }

    /// <summary>The youngest may come along where the others are enough.</summary>
    private string[]? WithNewcomer(string[] team)
    {
        IHeroesMaxLevelsProvider levels = game.Get<IHeroesMaxLevelsProvider>();
        IHero? young = AtHome().Where(hero => !team.Contains(hero.id) && ShareOf(hero) >= Well && hero.achievedLevel < levels.GetHeroMaxLevel(hero.id)).MinBy(hero => hero.currentLevel);
        return young is null ? null : [.. team.OrderByDescending(id => game.Get<IHeroesRepository>().GetHeroBy(id)!.currentLevel).Take(TeamSize - 1), young.id];
    }

    private void Heal(string[] team)
    {
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        IHero[] wounded = [.. AtHome().Where(hero => team.Contains(hero.id) && ShareOf(hero) < Well)];
        if (wounded.Length == 0 || health.GetHeroesHealPrice(wounded.Select(hero => hero.id)) is not { } price) return;
        if (price.currenciesNames.All(name => purse.GetCurrencyAmount(purse.GetCurrencyId(name)) >= 3 * price.GetCurrencyAmount(name)))
            new PaidHealingMethod(health, purse, static _ => { }).HealHeroes(wounded, static _ => { });
        game.EndFrame();
    }
}
