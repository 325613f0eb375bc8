using Viruzurive.Core.Services;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Warmode.Healing;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Bench.Campaign;

/// <summary>Fights an evening's battles: armies first, then the weakest neighbour, and the province that ends the chapter last.</summary>
internal sealed class Conquest(Mayor player)
{
    public const double RoundMinutes = .75;

    private const double BattleMinutes = 1.2,
        SpeechMinutes = .5,
        Courage = .6,
        Sure = .85;
    private const int TeamSize = 3,
        Rehearsals = 8,
        MostWaits = 4,
        Choices = 3,
        Others = 4;
    private const float Well = .85f;

    private static readonly string[] first = ["WREN", "ALDOUS", "IRIAM"];

    private int waits;

    private WindowlessGame game => player.game;
    private IHeroesHealthProvider health => game.Get<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);

    /// <returns>Whether the player goes on afterwards.</returns>
    public bool Go(WindowlessMap map)
    {
        // An army is beaten before it takes more; what it has taken can wait until there is nothing new to win.
        IProvince[] targets = [.. map.targets.OrderByDescending(target => target.hasEnemyArmy).ThenBy(WasMine).ThenBy(Strength)];
        targets = [.. targets.Take(Choices), .. targets.Skip(Choices).Where(WasMine).Take(1)];
        if (targets.Length == 0)
            return false;
        string[] team = Best();
        Heal(team);
        team = Best();
        if (team.Length == 0)
            return Wait();
        if (targets.FirstOrDefault(target => !target.GetEnemyDefenders().Any()) is { } free)
        {
            map.Attack(free, team);
            game.EndFrame();
            return true;
        }
        if (player.habit.IsStubborn)
        {
            Fight(map, targets[0], team, team, Sure);
            return true;
        }
        (IProvince target, double hope) = Choose(targets, team);
        if (hope < Sure)
            (team, hope) = Ask(target, team, hope);
        if (hope < Courage && waits < MostWaits && game.chance.Get(0, 2) == 0)
            return Wait();
        string[] best = team;
        double enough = team.Any(HasLearnedAll) ? Courage + .1 : Sure;
        if (hope >= enough && Lessons(team).FirstOrDefault(young => Hope(young, target) >= enough) is { } pupils)
            team = pupils;
        Fight(map, target, team, best, hope);
        return true;
    }

    /// <summary>The first target at which the player's chances are good enough for him.</summary>
    private (IProvince Target, double Hope) Choose(IProvince[] targets, string[] team)
    {
        (IProvince Target, double Hope) best = (targets[0], -1);
        foreach (IProvince target in targets)
        {
            double hope = Hope(team, target);
            if (hope > best.Hope)
                best = (target, hope);
            if (hope >= Courage)
                break;
        }
        return best;
    }

    /// <summary>
    /// Looks for a better team when the best heroes have too little chance: each of the next heroes is tried in the place of every member.
    /// </summary>
    private (string[] Team, double Hope) Ask(IProvince target, string[] team, double hope)
    {
        (string[] Team, double Hope) best = (team, hope);
        foreach (
            string next in AtHome()
                .Where(hero => ShareOf(hero) >= Well && !team.Contains(hero.id))
                .OrderByDescending(hero => hero.currentLevel)
                .Take(Others)
                .Select(hero => hero.id)
                .ToArray()
        )
        foreach (string[] changed in best.Team.Select(left => (string[])[.. best.Team.Where(id => id != left), next]).ToArray())
        {
            double now = Hope(changed, target);
            if (now > best.Hope)
                best = (changed, now);
            if (now >= Sure)
                return best;
        }
        return best;
    }

    /// <summary>Gives up fighting until the heroes are better.</summary>
    private bool Wait()
    {
        player.Spend(2);
        return ++waits <= MostWaits;
    }

    /// <param name="best">The team that the player would send if no hero had anything to learn.</param>
    private void Fight(WindowlessMap map, IProvince target, string[] team, string[] best, double hope)
    {
        bool isArmy = target.hasEnemyArmy,
            isNew = !WasMine(target);
        if (!isArmy && isNew)
            player.diary.Try(target, new(game, target.map, best, target.GetEnemyDefenders()));
        // Whoever has won no new land for two evenings buys whatever helps.
        int reserve =
            isNew && player.diary.IsStuck && !player.habit.IsStubborn ? 1
            : hope < Sure ? 2
            : 6;
        game.choices.paysFor = booster => Building.Spare(game, booster.currencyName) >= booster.price * reserve;
        if (map.Attack(target, team) is not { } battle)
            return;
        player.diary.Fight(target, team, battle.isWon, isArmy, isNew);
        if (battle.isWon && target.chapterExit && game.Get<IWarmodeStorage>().currentChapter == 4)
            player.EndCampaign();
        player.Spend(BattleMinutes + RoundMinutes * battle.rounds + (isNew ? SpeechMinutes : 0));
    }

    private bool WasMine(IProvince province) => game.Get<IWarmodeStorage>().GetProvinceWasConquestByUser(province.id);

    private double Strength(IProvince province) =>
        province
            .GetEnemyDefenders()
            .Sum(id => game.Get<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY).GetHeroBy(id)!.currentLevel + 2)
        + (province.chapterExit ? 1000 : 0);

    private double Hope(string[] team, IProvince province) =>
        (
            new Rehearsal(game, province.map, team, province.GetEnemyDefenders()).Chance(
                Rehearsals,
                game.chance.Get(0, int.MaxValue),
                isWell: false
            ) * Rehearsals
            + 1
        ) / (Rehearsals + 2);

    private IEnumerable<IHero> AtHome() =>
        game.Get<IHeroesRepository>()
            .unlockedUserHeroes.Where(hero =>
                hero.skinOfHero.Length == 0
                && (!player.habit.IsStubborn || first.Contains(hero.id))
                && !game.Get<IAdventureParticipant>().Is(hero.id)
            );

    private float ShareOf(IHero hero) => (float)health.GetHeroHealth(hero.id) / health.GetHeroMaxHealth(hero.id);

    /// <summary>The best team that needs no healing. Once all of them know everything, the best of the others comes along.</summary>
    public string[] FindReady()
    {
        IHero[] ready = [.. AtHome().Where(hero => ShareOf(hero) >= Well).OrderByDescending(hero => hero.currentLevel)];
        string[] team = Mix(ready);
        if (team.All(HasLearnedAll) && Array.Find(ready, hero => !HasLearnedAll(hero.id)) is { } pupil)
            team[^1] = pupil.id;
        return team;
    }

    /// <summary>The heroes who stay at home while the best ones are away.</summary>
    public IEnumerable<string> FindGuards() =>
        AtHome().OrderByDescending(hero => hero.currentLevel).Skip(TeamSize).Take(TeamSize).Select(hero => hero.id);

    private string[] Best() =>
        Mix(AtHome().Where(hero => health.GetHeroHealth(hero.id) > 0).OrderByDescending(hero => hero.currentLevel + 6 * ShareOf(hero)));

    /// <summary>A team of a hero who can take blows, one who helps, and the best of the others.</summary>
    private static string[] Mix(IEnumerable<IHero> order)
    {
        IHero[] ready = [.. order];
        IHero? front = Array.Find(ready, hero => hero.heroClass?.id == "TANK"),
            back = Array.Find(ready, hero => hero.heroClass?.id is "HEALER" or "SUPPORT");
        return
        [
            .. new[] { front, back }
                .OfType<IHero>()
                .Concat(ready.Where(hero => hero != front && hero != back))
                .Take(TeamSize)
                .Select(hero => hero.id),
        ];
    }

    private bool HasLearnedAll(string heroId) =>
        game.Get<IHeroesRepository>().GetHeroBy(heroId)!.achievedLevel >= game.Get<IHeroesMaxLevelsProvider>().GetHeroMaxLevel(heroId);

    /// <summary>Teams in which the two youngest heroes, or only one, come along to learn.</summary>
    private IEnumerable<string[]> Lessons(string[] team)
    {
        string[] young =
        [
            .. AtHome()
                .Where(hero => !team.Contains(hero.id) && ShareOf(hero) >= Well && !HasLearnedAll(hero.id))
                .OrderBy(hero => hero.currentLevel)
                .Select(hero => hero.id),
        ];
        string[] old = [.. team.OrderBy(HasLearnedAll).ThenByDescending(id => game.Get<IHeroesRepository>().GetHeroBy(id)!.currentLevel)];
        for (int pupils = Math.Min(TeamSize - 1, young.Length); pupils > 0; pupils--)
            yield return [.. old.Take(TeamSize - pupils), .. young.Take(pupils)];
    }

    private void Heal(string[] team)
    {
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        IHero[] wounded = [.. AtHome().Where(hero => team.Contains(hero.id) && ShareOf(hero) < Well)];
        if (wounded.Length == 0 || health.GetHeroesHealPrice(wounded.Select(hero => hero.id)) is not { } price)
            return;
        if (price.currenciesNames.All(name => purse.GetCurrencyAmount(purse.GetCurrencyId(name)) >= 3 * price.GetCurrencyAmount(name)))
            new PaidHealingMethod(health, purse, static _ => { }).HealHeroes(wounded, static _ => { });
        game.EndFrame();
    }
}
