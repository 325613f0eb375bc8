/*
 * Checks which mercenaries are offered, and what a paid change of the offer does. The test class
 * itself plays the payment, the list of unlocked heroes and the random numbers, and hands itself
 * to the selection set three times. Only the storage comes from a real profile, so saving is
 * checked too.
 */
using Viruzurive.Core.Device;
using Viruzurive.Metagame.Warmode.Mercenaries;
using Viruzurive.Player.Warmode;
using Viruzurive.Tests.PlayerView.Profile;

namespace Viruzurive.Tests.Metagame.Warmode;

public sealed class MercenaryTests : IMercenariesRerollPayment, IUnlockedMercenariesRepository, IRandom<int>
{
    private int drawn;
    private bool pays = true;

    public IReadOnlyList<string> unlockedHeroes { get; private set; } = [];
    public int unlockedHeroesTotal => unlockedHeroes.Count;
    public bool unlockedHeroesMinLimitAchieved => unlockedHeroes.Count > 2;

    // The columns: all mercenaries who may come, those who were on offer before, those on offer now, and those after the player has paid
    // for new ones.
    [Theory]
    [InlineData("", "", "", "")]
    [InlineData("A B", "", "A B", "A B")]
    [InlineData("A B C", "", "A B C", "A B C")]
    [InlineData("A B C D E", "A B C", "A B C", "D E A")]
    [InlineData("A B C D E F G", "A B C", "A B C", "D E F")]
    [InlineData("A B C D E", "A B", "A B C", "D E A")]
    public void Others_are_offered_as_long_as_there_are_any(string pool, string stored, string first, string next)
    {
        using FreshFolder folder = new();
        using LoadedProfile profile = new(folder.path);
        IWarmodeStorage storage = profile.Get<IWarmodeStorage>();
        // The storage keeps the offer as names joined by semicolons. A stored offer of two is
        // filled up to three when the set is made.
        storage.mercenariesSelectionSet = stored.Replace(' ', ';');
        unlockedHeroes = pool.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        MercenariesSelectionSet set = new(this, this, this, storage);
        Assert.Equal(first, string.Join(' ', set.heroIds));
        // Up to three mercenaries all fit into the offer, so there is nobody to change them for.
        Assert.Equal(unlockedHeroes.Count > 3, set.rerollAvailable);

        // A refused payment must leave the offer as it is and the callback uncalled.
        pays = false;
        set.GenerateNewHeroes(() => Assert.Fail("Nobody has paid."));
        Assert.Equal(first, string.Join(' ', set.heroIds));
        pays = true;
        // Making the set may have drawn numbers already; starting again from zero keeps the
        // expected names independent of that.
        drawn = 0;
        // Those not on offer come first, and old ones fill the gaps: of A to E with A B C on
        // offer, D and E come and A returns.
        set.GenerateNewHeroes(null);
        Assert.Equal(next, string.Join(' ', set.heroIds));
        Assert.Equal(next, storage.mercenariesSelectionSet.Replace(';', ' '));
    }

    void IMercenariesRerollPayment.Perform(MercenariesRerollPaymentCompletedDelegate completedCallback) => completedCallback(pays);

    /// <summary>
    /// Counts up instead of drawing: with a max of 3 it gives 0, 1, 2, 0. The lower bound is
    /// ignored, and a max of 0 would throw, so nothing may be drawn from an empty pool.
    /// </summary>
    int IRandom<int>.Range(int min, int max) => drawn++ % max;
}
