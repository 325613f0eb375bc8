using System.Diagnostics;
using System.Globalization;
using Viruzurive.Game.Metagame.City;
using Viruzurive.Game.Metagame.Economy;
using Viruzurive.Game.Metagame.Equipment;
using Viruzurive.Game.Metagame.Quests.Statistics;
using Viruzurive.Game.Metagame.Warmode.Provinces;
using Viruzurive.Game.Start.Windowless;

namespace Viruzurive.Bench.Campaign;

/// <summary>Plays the game for some weeks without a window and tells how each day ended.</summary>
internal static class CampaignCommand
{
    private const string Usage = """
        ./bench campaign                         a player who comes every evening, for 35 days
        ./bench campaign --days 60               or for so many
        ./bench campaign --every 3               only every third day
        ./bench campaign --seed 7                somebody else
        ./bench campaign --save FOLDER           keeps the profile: VIRUZURIVE_DATA=FOLDER ./play --to-menu goes on with it
        """;

    private const int FirstEvening = 1_767_290_400;   // 1 January 2026, 18:00 UTC
    private const int Day = 24 * 60 * 60;

    public static int Run(ReadOnlySpan<string> words)
    {
        int days = 35, every = 1, seed = 1;
        string? folder = null;
        for (int i = 0; i < words.Length; i += 2)
        {
            string value = i + 1 < words.Length ? words[i + 1] : "";
            bool isSound = words[i] switch
            {
                "--days" => int.TryParse(value, out days) && days > 0,
                "--every" => int.TryParse(value, out every) && every > 0,
                "--seed" => int.TryParse(value, out seed),
                "--save" => (folder = value).Length > 0,
                _ => false,
            };
            if (isSound) continue;
            Console.Error.WriteLine(Usage);
            return 1;
        }
        string place = folder ?? Directory.CreateTempSubdirectory("campaign").FullName;
        Play(place, days, every, seed);
        if (folder is null) Directory.Delete(place, true);
        return 0;
    }

    private static void Play(string folder, int days, int every, int seed)
    {
        long start = Stopwatch.GetTimestamp();
        using WindowlessGame game = new(folder, FirstEvening, seed);
        ICurrencyRepository wallet = game.Get<ICurrencyRepository>();
        string[] currencies = [.. wallet.GetSupportedCurrencies()];
        Console.WriteLine($"| day | level | provinces | chests | equipment | {string.Join(" | ", currencies.Select(wallet.GetCurrencyName))} |");
        Console.WriteLine($"|{string.Concat(Enumerable.Repeat("---|", currencies.Length + 5))}");
        for (int day = 1; day <= days; day += every, game.clock.Pass(every * Day))
        {
            foreach (Action<WindowlessGame> habit in Habits.All)
            {
                habit(game);
                game.EndFrame();
            }
            IInventoryRepository equipment = game.Get<IInventoryRepository>();
            int levels = equipment.availableInventories.Select(equipment.GetInventory).Sum(thing => thing!.received ? thing.currentLevel : 0);
            Console.WriteLine($"| {day} | {game.Get<ICityLevelProvider>().currentCityLevel} | {game.Get<IProvincesProvider>().GetUserProvinces().Count()} | {game.Get<ILootboxStatistics>().chestsOpened} | {levels} | "
                + $"{string.Join(" | ", currencies.Select(wallet.GetCurrencyAmount))} |");
        }
        Console.Error.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s"));
    }
}
