using Viruzurive.Game.Start.Windowless;

namespace Viruzurive.Bench.Campaign;

/// <summary>How a player spends his time: first the town, then the map, and a look at the town after each battle.</summary>
internal static class Evening
{
    private const double LookingAbout = 2;

    /// <summary>What he does at each look. A feature that is worth playing adds a line.</summary>
    private static readonly Action<Player>[] town =
    [
        Gifts.NameTown, Gifts.TakeDaily, Gifts.TakeReturners, Gifts.TakeQuests, Gifts.TakeDeeds, Gifts.OpenFreeChest, Gifts.OpenChests,
        Heroes.TakeLevels, Heroes.SendAway, Building.Go, Stalls.Visit, Exchange.Swap, Wardrobe.Improve, Wardrobe.Dress, Book.Learn, Gifts.BuyChests, Arena.Muster.Take,
    ];

    public static void Spend(Player player)
    {
        player.Spend(LookingAbout);
        player.letters.Look();
        LookAtTown(player);
        if (Tower.IsWorthIt(player)) Tower.Climb(player);
        Conquest conquest = new(player);
        while (player.minutesLeft > 0 && !player.isDone)
        {
            WindowlessMap map = new(player.game);
            if (map.isChapterOver)
            {
                player.Spend(3);   // what people say, and a new land
                player.Reopen();
                player.diary.Note("next chapter");
                continue;
            }
            map.Collect();
            Heroes.LearnTwice(player);
            player.game.EndFrame();
            LookAtTown(player);
            if (!conquest.Go(map)) break;
        }
        player.letters.Look();
        LookAtTown(player);
    }

    private static void LookAtTown(Player player)
    {
        foreach (Action<Player> errand in town)
        {
            errand(player);
            player.game.EndFrame();
        }
    }
}
