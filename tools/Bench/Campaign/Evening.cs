using Viruzurive.Game.Start.Windowless;

namespace Viruzurive.Bench.Campaign;

/// <summary>Spends a player's evening: first in the town, then on the map, with a look at the town after each battle.</summary>
internal static class Evening
{
    private const double LookingAbout = 2,
        MostPastimes = 10,
        ShareOfPastimes = .25;

    /// <summary>
    /// The things that the player does each time he looks at the town. A new feature that is worth playing gets a line here.
    /// </summary>
    private static readonly Action<Mayor>[] town =
    [
        Gifts.NameTown,
        Gifts.TakeDaily,
        Gifts.TakePresent,
        Gifts.TakeReturners,
        Gifts.TakeQuests,
        Gifts.TakeDeeds,
        Gifts.OpenFreeChest,
        Gifts.OpenChests,
        Heroes.TakeLevels,
        Heroes.SendAway,
        Building.Go,
        Stalls.Visit,
        Exchange.Swap,
        Wardrobe.Improve,
        Wardrobe.Dress,
        Book.Learn,
        Gifts.BuyChests,
        Arena.Muster.Take,
    ];

    public static void Spend(Mayor player)
    {
        player.Spend(LookingAbout);
        if (player.habit.HasPastimes)
            player.letters.Look();
        LookAtTown(player);
        if (Tower.IsWorthIt(player))
        {
            player.ledger.Now = Pastime.Tower;
            Tower.Climb(player);
            player.ledger.Now = Pastime.Town;
        }
        double kept = player.habit.HasPastimes ? Math.Min(MostPastimes, player.habit.Minutes * ShareOfPastimes) : 0;
        Conquer(player, kept);
        if (player.habit.HasPastimes && !player.isDone)
        {
            player.ledger.Now = Pastime.DuelsAndArena;
            Play(player);
            player.ledger.Now = Pastime.Town;
            player.letters.Look();
        }
        LookAtTown(player);
    }

    /// <param name="enough">The player stops when only this many minutes of the evening are left.</param>
    private static void Conquer(Mayor player, double enough)
    {
        Conquest conquest = new(player);
        while (player.minutesLeft > enough && !player.isDone)
        {
            WindowlessMap map = new(player.game);
            if (map.isChapterOver)
            {
                player.Spend(3); // what people say, and a new land
                player.Reopen();
                player.diary.Note("next chapter");
                continue;
            }
            player.ledger.Now = Pastime.Yields;
            map.Collect();
            player.ledger.Now = Pastime.Town;
            Heroes.LearnTwice(player);
            player.game.EndFrame();
            LookAtTown(player);
            player.ledger.Now = Pastime.Battles;
            bool goesOn = conquest.Go(map);
            player.ledger.Now = Pastime.Town;
            if (!goesOn)
                break;
        }
    }

    /// <summary>Plays duels and the arena. Duels come first on one day, the arena on the next.</summary>
    private static void Play(Mayor player)
    {
        double half = player.minutesLeft / 2;
        if (player.today % 2 == 0)
        {
            Calls.Pay(player, half);
            Sport.Play(player, 0);
            Calls.Pay(player, 0);
        }
        else
        {
            Sport.Play(player, half);
            Calls.Pay(player, 0);
            Sport.Play(player, 0);
        }
    }

    private static void LookAtTown(Mayor player)
    {
        foreach (Action<Mayor> errand in town)
        {
            errand(player);
            player.game.EndFrame();
        }
    }
}
