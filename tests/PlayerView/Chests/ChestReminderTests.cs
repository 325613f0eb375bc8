/*
 * Checks at which numbers of waiting chests the reminder asks the player to open them. The test
 * plays six visits in a windowless game: it adds chests, notes the total, activates the reminder
 * and looks whether OpensAll, which plays the part of the chest window, was shown. Both work on
 * the same repository, so the chests it opens are gone at the next visit.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Chests;
using Viruzurive.PlayerView.Chests;

namespace Viruzurive.Tests.PlayerView.Chests;

public sealed class ChestReminderTests
{
    /// <summary>How many chests wait at each visit to the town, and whether the player is asked then.</summary>
    [Fact]
    public void Whoever_lets_chests_pile_up_is_asked_once_at_each_amount()
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_700_000_000);
        ILootboxesRepository chests = game.Get<ILootboxesRepository>();
        OpensAll window = new(chests);
        LootboxesNotification reminder = new([3, 10], chests, game.Get<ILootboxesStorage>(), game.dialogs, window);
        List<(int, bool)> visits = [];
        int finished = 0;
        foreach (int chest in (int[])[2, 1, 0, 4, 9, 1])
        {
            for (int i = 0; i < chest; i++)
                chests.AddPendingLootbox("IRON_CHEST");
            int waiting = chests.pendingLootboxesTotal,
                asked = window.opened;
            reminder.Activate(() => finished++);
            visits.Add((waiting, window.opened > asked));
        }
        // With the amounts 3 and 10, the third chest asks and all three are opened; the 4 chests
        // of a later visit pass in silence, as 3 has had its turn, and 4 + 9 = 13 asks for 10.
        Assert.Equal([(2, false), (3, true), (0, false), (4, false), (13, true), (1, false)], visits);
        // The callback comes after silent visits as well as after asking.
        Assert.Equal(visits.Count, finished);
    }

    private sealed class OpensAll(ILootboxesRepository chests) : ILootboxesList
    {
        public event Action OnLootboxAdded
        {
            add { }
            remove { }
        }
        public event Action OnLootboxOpened
        {
            add { }
            remove { }
        }

        public int opened { get; private set; }
        public int totalLootboxes => chests.pendingLootboxesTotal;

        public void ShowAvailableLootboxes(Action? closedCallback)
        {
            opened++;
            while (chests.pendingLootboxesTotal > 0)
                chests.OpenPendingLootbox("IRON_CHEST");
            closedCallback?.Invoke();
        }
    }
}
