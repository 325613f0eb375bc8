/*
 * Progress in timed events is simulated here beside the running game, and all of it lives in the
 * Planned objects, so it outlasts a replaced player.game. Listen ties the game's signals to Count,
 * which adds progress, while Drop hands out the objects that Pay later spends. Look does the rest:
 * it closes and begins runs, pays, takes rewards and moves on to the next bar. Call Listen again
 * whenever player.game is a new object, and Look regularly, since Count alone never takes a reward
 * within a run that still goes on.
 */
using System.Text.Json;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Statistics;

namespace Viruzurive.Bench.Campaign;

/// <summary>
/// Plays the game events of GameEventsConfig.json by their rules, before the game has them: runs, bars, limits, rewards that wait, objects that drop, and money that is paid.
/// A player looks into them when he comes and when he goes.
/// </summary>
internal sealed class PlannedEvents
{
    /// <summary>Who plays himself opens the spell book less often than a bot does. A guess.</summary>
    private const double CastsOfBot = .6;

    private readonly Player player;
    private readonly List<Planned> events = [];
    private readonly Dictionary<string, JsonElement> objects = [];
    private readonly int unlockLevel;
    /// <summary>
    /// The game whose signals are already heard; comparing by reference keeps Listen from
    /// subscribing twice to the same one.
    /// </summary>
    private object? heard;

    public PlannedEvents(Player player, string folder)
    {
        this.player = player;
        JsonElement all = Read(Path.Combine(folder, "Metagame/GameEventsConfig.json"));
        unlockLevel = all.GetProperty("gameEventsUnlockCityLevel").GetInt32();
        foreach (JsonElement one in all.GetProperty("eventsSettings").EnumerateArray()) events.Add(new(one));
        // Keyed by id for Drop; if an id occurs twice, the later entry replaces the earlier one.
        foreach (JsonElement one in Read(Path.Combine(folder, "Metagame/GameEventsObjectsConfig.json")).GetProperty("objects").EnumerateArray()) objects[one.GetProperty("id").GetString()!] = one;
    }

    /// <summary>How each run went: event, run, first and last day on which he could play, stages taken, stages listed, worth in silver, battles.</summary>
    public List<(string Id, int Run, int FirstDay, int LastDay, int Days, int Stages, int Listed, int Worth)> Runs { get; } = [];

    /// <summary>
    /// Grows with each reward taken, also in a run that hasn't ended yet, and no new run resets it.
    /// </summary>
    public double WorthOfAll { get; private set; }

    /// <summary>
    /// Asked anew each time, because both the city level and player.game can change.
    /// </summary>
    private bool isOpen => player.game.Get<ICityLevelProvider>().currentCityLevel >= unlockLevel;

    /// <summary>
    /// Can be called repeatedly: it does nothing until player.game is another object, whose
    /// providers then need their own handlers.
    /// </summary>
    public void Listen()
    {
        if (heard == player.game) return;
        heard = player.game;
        IBattleEventsProvider battles = player.game.Get<IBattleEventsProvider>();
        // One kill goes to two types of event, once by kindred and once by race.
        battles.OnEnemyHeroKilled += (hero, regime) =>
        {
            Count("KillEnemyWithKindred", hero.heroKindred!.id, regime, 1);
            Count("KillEnemyWithRace", hero.heroRace!.id, regime, 1);
        };
        battles.OnDamageCaused += (amount, regime) => Count("CauseDamage", null, regime, amount);
        battles.OnSpellBookSpellApplied += (element, regime) =>
        {
            if (player.game.chance.Get(0, 1000) < 1000 * CastsOfBot) Count("UseSpell", element, regime, 1);
        };
        battles.OnBattleCompleted += (team, regime) =>
        {
            // Distinct makes a battle count once for each kindred, even if two heroes of the team
            // share it.
            foreach (string id in team.Select(hero => hero.heroKindred!.id).Distinct()) Count("UseHeroWithKindred", id, regime, 1);
            foreach (string id in team.Select(hero => hero.heroRace!.id).Distinct()) Count("UseHeroWithRace", id, regime, 1);
        };
        // Without param and regime, Count lets through each running event of this type, whatever
        // its own param and regimes are.
        player.game.Get<ILootboxStatistics>().OnLootboxStatisticsChanged += () => Count("OpenLootboxes", null, null, 1);
        player.game.Get<IInventoryRepository>().OnInventoryEntitiesFound += (thing, amount) => Count("CollectInventories", thing.rarity.ToString().ToUpperInvariant(), null, amount);
    }

    /// <summary>After each battle that he won on the map.</summary>
    public void Drop(string regime)
    {
        foreach (Planned one in events.Where(one => one.Runs(player.game.clock.gameTime) && one.Type == "SpendObject"))
        {
            JsonElement rule = objects[one.Param].GetProperty("regimesSettings").EnumerateArray().FirstOrDefault(rule => rule.GetProperty("id").GetString() == regime && rule.GetProperty("eventId").GetString() == one.Id);
            // FirstOrDefault gives an empty JsonElement when no rule fits this regime and event,
            // which shows only in its ValueKind.
            if (rule.ValueKind == JsonValueKind.Undefined) continue;
            if (one.Chance < 0) one.Chance = rule.GetProperty("initialProbability").GetInt32();
            // The chance grows with each miss and falls back after a find. With an initial 10 and
            // a step of 5, it is 10, 15, 20 and so on until something drops, then 10 again.
            if (player.game.chance.Get(0, 100) < one.Chance) (one.Held, one.Chance) = (one.Held + 1, rule.GetProperty("initialProbability").GetInt32());
            else one.Chance += rule.GetProperty("probabilityStep").GetInt32();
        }
    }

    public void Look()
    {
        int now = player.game.clock.gameTime;
        foreach (Planned one in events)
        {
            int run = one.RunAt(now);
            // End has to come before Begin, which wipes the counters that End reports. During a
            // pause this is reached at each look, but End does nothing once Run is 0.
            if (run != one.Run || !one.Runs(now)) End(one);
            if (run != one.Run && one.Runs(now)) one.Begin(run);
            if (!one.Runs(now) || !isOpen) continue;
            if (one.FirstDay == 0) one.FirstDay = player.today;
            // Counts different days, not visits, so LastDay may only be set afterwards.
            if (one.LastDay != player.today) one.Days++;
            one.LastDay = player.today;
            Pay(one);
            // Goes on as long as payments finish whole bars. NextBar sets Value to 0, so without a
            // new payment nothing is ready and the loop ends.
            while (one.Ready.ToArray() is { Length: > 0 } ready)
            {
                foreach (int stage in ready) Take(one, stage);
                if (one.Taken.Count < one.Bars[one.Bar].Length) break;
                one.NextBar();
                Pay(one);
            }
        }
    }

    /// <summary>
    /// Closes the run that was begun, if any. Rewards reached but not yet taken are taken first, so
    /// that the report includes them.
    /// </summary>
    private void End(Planned one)
    {
        if (one.Run == 0) return;
        if (isOpen) foreach (int stage in one.Ready.ToArray()) Take(one, stage);
        // FirstDay is set only by Look, so a run that went by without an open look isn't reported.
        // Stages can exceed Listed, because the last bar repeats.
        if (one.FirstDay > 0) Runs.Add((one.Id, one.Run, one.FirstDay, one.LastDay, one.Days, one.StagesTaken, one.Bars.Sum(bar => bar.Length), one.Worth));
        one.Run = 0;
    }

    private void Pay(Planned one)
    {
        // Events without a price advance through Count alone.
        if (one.Price == 0) return;
        bool isObject = one.Type == "SpendObject";
        while (one.Value < one.Limit)
        {
            if (isObject)
            {
                if (one.Held < one.Price) return;
                one.Held -= one.Price;
            }
            else
            {
                // He gives what he doesn't need for a house, and something of what he has in any case.
                ICurrencyRepository purse = player.game.Get<ICurrencyRepository>();
                string id = purse.GetCurrencyId(one.Param);
                // Always divided by 3, so during the first evenings the income is rated lower.
                int income = player.diary.Evenings.TakeLast(3).Select(evening => evening.Income.GetValueOrDefault(id)).DefaultIfEmpty().Sum() / 3;
                bool canSpare = Building.Spare(player.game, one.Param) >= one.Price;
                // If he can't spare it, all payments of this run together stay within 15% of the
                // income for the days he played. With an income of 1000, 2 days and a price of
                // 120, the cap is 300: he pays twice, and a third payment would make 360.
                if (!canSpare && one.Paid + one.Price > income * one.Days * .15) return;
                if (purse.GetCurrencyAmount(id) < one.Price) return;
                UniversalBill bill = new();
                bill.AddCurrency(one.Param, one.Price);
                purse.PayBill(bill);
                one.Paid += one.Price;
            }
            one.Add(one.Price);
            player.Spend(.02);
        }
    }

    /// <summary>
    /// The caller must pass a stage of the current bar that isn't taken yet; nothing is checked
    /// here.
    /// </summary>
    private void Take(Planned one, int stage)
    {
        (string type, string id, int amount) = one.Bars[one.Bar][stage].Reward;
        one.Taken.Add(stage);
        one.StagesTaken++;
        ICurrencyRepository purse = player.game.Get<ICurrencyRepository>();
        int worth = amount * WorthOf(type, id);
        one.Worth += worth;
        WorthOfAll += worth;
        switch (type)
        {
            case "Coins":
                UniversalIncome income = new();
                income.AddCurrency(purse.GetCurrencyId(id), amount);
                purse.AddIncome(income, notify: true, playSound: false);
                break;
            case "Lootbox":
                for (int i = 0; i < amount; i++) player.game.Get<ILootboxesRepository>().AddPendingLootbox(id);
                break;
            case "Inventory":
                player.game.Get<IInventoryRepository>().IncreaseInventoryQuantity(id, amount);
                break;
        }
        player.Spend(.1);
    }

    /// <summary>
    /// The worth of one piece, in silver: 2 gold make 50. An unlisted currency or chest throws, so
    /// a new reward id must be added here before the config uses it.
    /// </summary>
    private int WorthOf(string type, string id) => type switch
    {
        "Coins" => id switch { "silver" => 1, "gold" => 25, "wood" => 3, "ore" => 4, "sulfur" or "mercury" => 8, "orichalcum" => 10, "primo" => 12, _ => throw new InvalidOperationException(id) },
        "Lootbox" => id switch { "WOOD_CHEST" => 120, "IRON_CHEST" => 375, "SILVER_CHEST" => 1000, "GOLD_CHEST" => 2250, "MYSTIC_CHEST" => 1500, _ => throw new InvalidOperationException(id) },
        _ => player.game.Get<IInventoryRepository>().GetInventory(id)!.rarity.ToString() switch { "Ordinary" => 60, "Rare" => 180, "Epic" => 800, _ => 2500 },
    };

    private void Count(string type, string? param, string? regime, int amount)
    {
        int now = player.game.clock.gameTime;
        foreach (Planned one in events.Where(one => one.Type == type && (param is null || one.Param == param)))
        {
            // An event that lists no regimes counts in all of them, and so does a signal without a
            // regime.
            if (!one.Runs(now) || regime is not null && one.Regimes.Length > 0 && !one.Regimes.Contains(regime)) continue;
            // Something may happen in a new run before the player looks; the old run is closed
            // first, so that its progress doesn't mix with the new one.
            if (one.RunAt(now) != one.Run)
            {
                End(one);
                one.Begin(one.RunAt(now));
            }
            one.Add(amount);
        }
    }

    private static JsonElement Read(string file) => JsonDocument.Parse(File.ReadAllText(file)).RootElement;

    private sealed class Planned(JsonElement settings)
    {
        private readonly int start = settings.GetProperty("startDate").GetInt32(), duration = settings.GetProperty("duration").GetInt32(), pause = settings.GetProperty("repeatCooldown").GetInt32();

        public string Id { get; } = settings.GetProperty("id").GetString()!;
        public string Type { get; } = settings.GetProperty("type").GetString()!;
        public string Param { get; } = settings.GetProperty("param").GetString()!;
        public int Price { get; } = settings.GetProperty("minExpensesAmount").GetInt32();
        public string[] Regimes { get; } = [.. settings.GetProperty("supportedRegimes").EnumerateArray().Select(one => one.GetString()!)];
        /// <summary>
        /// Bars, each with its stages. Limit takes the last stage's goal as the highest, so stages
        /// must be listed in rising order and no bar may be empty.
        /// </summary>
        public (int Goal, (string, string, int) Reward)[][] Bars { get; } =
            [.. settings.GetProperty("progressBars").EnumerateArray().Select(bar => bar.GetProperty("progressStages").EnumerateArray().Select(stage => (stage.GetProperty("progressValue").GetInt32(),
                (stage.GetProperty("rewardType").GetString()!, stage.GetProperty("rewardEntityId").GetString()!, stage.GetProperty("rewardAmount").GetInt32()))).ToArray())];

        /// <summary>
        /// Run counts from 1; 0 means that none is under way.
        /// </summary>
        public int Run, Bar, Value, StagesTaken, Worth, Held, FirstDay, LastDay, Days, Paid;
        /// <summary>
        /// Below 0 until the first Drop of a run reads the initial probability from the rule.
        /// </summary>
        public int Chance = -1;
        public HashSet<int> Taken { get; } = [];
        public int Limit => Bars[Bar][^1].Goal;
        /// <summary>
        /// Worked out anew at each enumeration, so it shrinks as stages are taken.
        /// </summary>
        public IEnumerable<int> Ready => Enumerable.Range(0, Bars[Bar].Length).Where(stage => Value >= Bars[Bar][stage].Goal && !Taken.Contains(stage));

        /// <summary>
        /// Means something only together with Runs: a pause still has the number of the run before
        /// it, and a moment just before the start also gives 1. With a duration of 3 days and a
        /// pause of 4, day 8 after the start is in run 2, and 8 % 7 = 1 is less than 3, so it runs.
        /// </summary>
        public int RunAt(int now) => (now - start) / (duration + pause) + 1;
        public bool Runs(int now) => now >= start && (now - start) % (duration + pause) < duration;
        /// <summary>
        /// Whatever exceeds the last goal is lost, not carried into the next bar: 95 + 20 with a
        /// limit of 100 gives 100.
        /// </summary>
        public void Add(int amount) => Value = Math.Min(Value + amount, Limit);

        public void Begin(int run)
        {
            (Run, Bar, Value, StagesTaken, Worth, Held, FirstDay, LastDay, Days, Paid, Chance) = (run, 0, 0, 0, 0, 0, 0, 0, 0, 0, -1);
            Taken.Clear();
        }

        public void NextBar()
        {
            // After the last bar, the same one starts over, so its rewards can be earned
            // repeatedly within a run.
            Bar = Math.Min(Bar + 1, Bars.Length - 1);
            Value = 0;
            Taken.Clear();
        }
    }
}
