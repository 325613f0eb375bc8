using System.Text.Json;
using Viruzurive.Bench.Campaign;
using Viruzurive.Common.Content;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.SpellBook;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Bench.Arena;

/// <summary>
/// Records the heroes with which players come to the arena, each time a player's town reaches one of the levels in a short list.
/// </summary>
internal static class Muster
{
    private static readonly int[] towns = [36, 80, 140, 200, 260, 330];
    private static readonly Dictionary<Mayor, List<House>> seen = [];
    private static readonly Lock gate = new();
    private static bool isOpen;

    private static string file => Path.Combine(ContentFolder.Find().PathOf(".."), "tools/Bench/Arena/players.json");

    public static House[] Read() => JsonSerializer.Deserialize<House[]>(File.ReadAllText(file))!;

    /// <summary>
    /// Records the player's heroes if his town has reached the next level in the list. Runs whenever he looks at his town.
    /// </summary>
    public static void Take(Mayor player)
    {
        if (!isOpen)
            return;
        List<House>? houses;
        lock (gate)
            if (!seen.TryGetValue(player, out houses))
                seen.Add(player, houses = []);
        WindowlessGame game = player.game;
        if (houses.Count >= towns.Length || game.Get<ICityLevelProvider>().currentCityLevel < towns[houses.Count])
            return;
        ISpellBookRepository book = game.Get<ISpellBookRepository>();
        houses.Add(
            new(
                towns[houses.Count],
                player.habit.Name,
                player.today,
                [
                    .. game.Get<IHeroesRepository>()
                        .unlockedUserHeroes.Where(hero => hero.skinOfHero.Length == 0)
                        .OrderByDescending(hero => hero.currentLevel)
                        .Select(Guest.Of),
                ],
                [
                    .. from spell in game.Get<ISpellBookModel>().SpellModels
                    where spell.level > 0
                    select new LearnedSpell(spell.id, spell.level, book.GetSpellUpgradeValue(spell.id, spell.level)),
                ]
            )
        );
    }

    public static void Hold()
    {
        isOpen = true;
        CampaignCommand.PlayAll(CampaignCommand.Campaigners(Habit.All), CampaignCommand.MostDays, seed: 1, isKilled: false);
        // The players were simulated in parallel, so their order is random.
        IEnumerable<string> lines =
            from house in seen.Values.SelectMany(houses => houses)
            let line = JsonSerializer.Serialize(house)
            orderby house.Town, line
            select line;
        File.WriteAllText(file, $"[\n{string.Join(",\n", lines)}\n]\n");
    }
}
