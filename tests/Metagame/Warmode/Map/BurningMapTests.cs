/*
 * Follows the burning of fog over provinces, from the call that starts it to the end of the last
 * fire. The event gets a repository of holes, a silent audio player and an input blocker, and the
 * test plays the part of the animations by calling End on each Flame. The storage is shared by
 * both repositories in the test, which is how the second one knows what burned before.
 */
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Tests.Metagame.Warmode.Map;

public sealed class BurningMapTests
{
    /// <summary>
    /// Kept in a field so that a second repository finds the marks of the first, as after a
    /// restart.
    /// </summary>
    private readonly Storage storage = new();
    private readonly Blocker blocker = new();

    [Fact]
    public void What_is_due_burns_once_and_nobody_touches_the_map_meanwhile()
    {
        // The first two have no connected provinces and are due at once. The third is connected to
        // province 7 and must stay hidden.
        Flame first = new(0, [0, 1]),
            second = new(1, [2]),
            later = new(2, [3], [7]);
        HolesRepository repository = Repository(first, second, later);
        Assert.True(repository.Contains(0));
        int finished = 0;
        BurnMapEvent burn = new(repository, new EmptyAudioPlayer(), blocker);
        burn.OnEventFinished += () => finished++;
        burn.Invoke();
        Assert.Equal((1, 1, 0), (first.state, second.state, later.state));
        Assert.False(repository.Contains(0)); // from the fire's first moment on
        Assert.True(repository.Contains(3));
        // One of two fires is out, so the input stays locked and the event isn't finished yet.
        first.End();
        Assert.Equal((true, 0, true), (blocker.isLocked, finished, repository.isAnimationsRunning));
        // Only the last fire's end unlocks the input, and the event reports its end once, not once
        // per hole.
        second.End();
        Assert.Equal((false, 1, false), (blocker.isLocked, finished, repository.isAnimationsRunning));

        // The game was closed while a province was still burning. At the next start that province is open.
        Flame again = new(0, [0, 1]);
        // Hole 0 is already marked in the storage, so it goes straight to state 2, and no End is
        // needed to free the input.
        new BurnMapEvent(Repository(again), new EmptyAudioPlayer(), blocker).Invoke();
        Assert.Equal((2, false), (again.state, blocker.isLocked));
    }

    private HolesRepository Repository(params Flame[] holes)
    {
        HolesRepository repository = new(new ProvincesProvider(), storage);
        foreach (Flame hole in holes)
            repository.AddHole(hole);
        return repository;
    }

    /// <summary>
    /// Its state tells which method was called last: 0 for hidden, 1 for burning, 2 for burnt.
    /// </summary>
    private sealed class Flame(int holeId, int[] unlocked, int[]? connected = null) : IHole
    {
        public event Action? OnHoleAnimationFinished;
        public int state { get; private set; }
        public int id => holeId;
        public IEnumerable<int> connectedProvincesIds => connected ?? [];
        public IEnumerable<int> unlockedProvincesIds => unlocked;

        public void Hide() => state = 0;

        public void ShowBurning() => state = 1;

        public void ShowBurnt() => state = 2;

        /// <summary>
        /// Without this call a fire burns on, so the test decides when and in which order they end.
        /// </summary>
        public void End() => OnHoleAnimationFinished?.Invoke();
    }

    private sealed class Storage : IHolesStorage
    {
        private readonly HashSet<int> burnt = [];

        public void SetBurnt(int holeId, bool isBurnt) => burnt.Add(holeId);

        public bool IsBurnt(int holeId) => burnt.Contains(holeId);
    }

    /// <summary>
    /// A single flag and no counter, so one unlock undoes any number of locks.
    /// </summary>
    private sealed class Blocker : IInputBlocker
    {
        public bool isLocked { get; private set; }

        public void LockInput() => isLocked = true;

        public void UnlockInput() => isLocked = false;
    }
}
