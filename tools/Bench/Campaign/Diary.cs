using Viruzurive.Battle.Rules.Config;
using Viruzurive.Metagame.City.Build;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Bench.Campaign;

/// <summary>The state of a player at the end of a day.</summary>
/// <param name="Levels">The levels of all his heroes, the best first.</param>
/// <param name="Lands">The number of provinces that he has won for the first time, in all chapters.</param>
/// <param name="Income">The income since his last day, by currency.</param>
/// <param name="Lacking">The currencies that he lacked for a house on a day on which he could build nothing.</param>
internal sealed record EveningReport(
    int Day,
    int Chapter,
    int City,
    int[] Levels,
    int Lands,
    int Wins,
    int Fights,
    double Minutes,
    Dictionary<string, int> Purse,
    Dictionary<string, int> Income,
    string[] Lacking,
    string Notes
);

/// <summary>The first attack on a province by a team without wounds.</summary>
/// <param name="Heroes">All heroes that the player had.</param>
/// <param name="Roster">The same heroes with their levels and things, the best first.</param>
/// <param name="Advised">The heroes whom the note for beaten players recommends.</param>
internal sealed record Attempt(
    int Chapter,
    int Province,
    string Name,
    int Day,
    int City,
    HeroPropertiesSrc[] Heroes,
    Fighter[] Roster,
    string[] Advised,
    Rehearsal Battle
);

/// <summary>The record of a player's days.</summary>
internal sealed class Diary
{
    private readonly Mayor player;
    private readonly Dictionary<string, int> income = [];
    private readonly HashSet<string> spent = [];
    private readonly Dictionary<(int, int), Attempt> attempts = [];
    private readonly List<string> notes = [];
    private readonly HashSet<string> known = [];
    private int lands,
        wins,
        fights;
    private double minutes;

    public Diary(Mayor player)
    {
        this.player = player;
        Open();
    }

    public List<EveningReport> Evenings { get; } = [];
    public IEnumerable<Attempt> Attempts => attempts.Values;
    public HashSet<string> Worn { get; } = [];

    /// <summary>The number of battles that each hero has fought on the map.</summary>
    public Dictionary<string, int> Fought { get; } = [];

    /// <summary>The chapters in which he has met an army, from 0.</summary>
    public HashSet<int> Armies { get; } = [];

    /// <summary>The number of evenings on which the player had to wait for an important house, by house.</summary>
    public Dictionary<string, int> Waits { get; } = [];

    /// <summary>The highest grade of each house.</summary>
    public Dictionary<string, int> Houses { get; } = [];

    /// <summary>Whether he has won no new province for two evenings and today.</summary>
    public bool IsStuck => Evenings.Count > 2 && lands == Evenings[^3].Lands;

    public void Open() => player.game.Get<ICurrencyRepository>().OnCurrencyAmountChanged += Count;

    public void Close() => player.game.Get<ICurrencyRepository>().OnCurrencyAmountChanged -= Count;

    public void Note(string text) => notes.Add(text);

    public void Wear(string thing) => Worn.Add(thing);

    public void Try(IProvince province, Rehearsal battle)
    {
        int chapter = player.game.Get<IWarmodeStorage>().currentChapter;
        IHero[] heroes =
        [
            .. player
                .game.Get<IHeroesRepository>()
                .unlockedUserHeroes.Where(hero => hero.skinOfHero.Length == 0)
                .OrderByDescending(hero => hero.currentLevel),
        ];
        attempts.TryAdd(
            (chapter, province.id),
            new(
                chapter,
                province.id,
                province.tag,
                player.today,
                player.game.Get<ICityLevelProvider>().currentCityLevel,
                [.. heroes.Select(hero => player.game.battles.RecordOf(hero.id))],
                [.. heroes.Select(hero => new Fighter(hero, player.game.battles.RecordOf(hero.id)))],
                province.tip?.possibleTeam.Split(';', StringSplitOptions.RemoveEmptyEntries) ?? [],
                battle
            )
        );
    }

    public void Fight(IProvince province, string[] team, bool isWon, bool isArmy, bool isNew)
    {
        fights++;
        foreach (string hero in team)
            Fought[hero] = Fought.GetValueOrDefault(hero) + 1;
        if (isArmy)
            Armies.Add(player.game.Get<IWarmodeStorage>().currentChapter);
        if (!isWon)
            return;
        wins++;
        if (isArmy)
            Note("army");
        else if (isNew)
            lands++;
        if (province.chapterExit && !isArmy)
            Note("WAY OUT");
    }

    public void EndDay()
    {
        ICurrencyRepository purse = player.game.Get<ICurrencyRepository>();
        IHero[] heroes = [.. player.game.Get<IHeroesRepository>().unlockedUserHeroes.Where(hero => hero.skinOfHero.Length == 0)];
        foreach (IHero hero in heroes)
            if (known.Add(hero.id))
                Note($"{hero.id} {hero.currentLevel}");
        ICityBuildingStructure houses = player.game.Get<ICityBuildingStructure>();
        foreach (string name in houses.buildingsNames)
        {
            int grade = houses.GetBuildingBy(name)!.currentGradeLevel;
            if (grade > Houses.GetValueOrDefault(name))
                Houses[name] = grade;
        }
        IBuildActionModel model = player.game.Get<IBuildActionModel>();
        foreach (
            ICityBuilding house in Building
                .Open(player.game, model)
                .Where(house => Building.Rank(player.game, house) < 3 && !model.HasEnoughResourcesFor(house))
        )
            Waits[$"{house.name} {house.currentGradeLevel + 1}"] =
                Waits.GetValueOrDefault($"{house.name} {house.currentGradeLevel + 1}") + 1;
        minutes += player.habit.Minutes - Math.Max(0, player.minutesLeft);
        Evenings.Add(
            new(
                player.today,
                player.game.Get<IWarmodeStorage>().currentChapter + 1,
                player.game.Get<ICityLevelProvider>().currentCityLevel,
                [.. heroes.Select(hero => hero.currentLevel).OrderDescending()],
                lands,
                wins,
                fights,
                minutes,
                purse.GetSupportedCurrencies().ToDictionary(id => id, purse.GetCurrencyAmount),
                new(income),
                [.. Lacking()],
                string.Join(", ", notes)
            )
        );
        income.Clear();
        spent.Clear();
        notes.Clear();
    }

    private IEnumerable<string> Lacking()
    {
        ICurrencyRepository purse = player.game.Get<ICurrencyRepository>();
        IBuildActionModel model = player.game.Get<IBuildActionModel>();
        return Building
            .Open(player.game, model)
            .Where(house => !model.HasEnoughResourcesFor(house))
            .SelectMany(house => house.nextGradeLevelUnlockPrice.currenciesNames)
            .Select(purse.GetCurrencyId)
            .Distinct()
            .Except(spent);
    }

    private void Count(string currencyId, int oldAmount, int newAmount, bool playSound)
    {
        if (newAmount > oldAmount)
        {
            income[currencyId] = income.GetValueOrDefault(currencyId) + newAmount - oldAmount;
            player.ledger.Earn(player.game.Get<ICurrencyRepository>().GetCurrencyName(currencyId), newAmount - oldAmount);
        }
        else
            spent.Add(currencyId);
    }
}
