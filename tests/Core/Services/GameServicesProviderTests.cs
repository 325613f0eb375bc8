/*
 * These tests register entities with a GameServicesProvider, look them up by type and optional
 * name, and clear one GameData scope at a time. The entities of a test write their names into the
 * shared list when they are released, so the list shows both who went and in which order. Bell and
 * Guest play out the same for a ListeningObject, whose subscriptions have to end when its scope is
 * cleared.
 */
namespace Viruzurive.Tests.Core.Services;

public sealed class GameServicesProviderTests
{
    private readonly GameServicesProvider services = new();
    private readonly List<string> released = [];

    [Fact]
    public void The_first_of_a_type_and_name_is_found()
    {
        // Only this entity is registered under Common, so clearing Metagame takes the other two,
        // the named one included, and leaves it to be found.
        Entity first = new("first", released);
        services.Register(first, GameData.Common);
        services.Register(new Entity("second", released), GameData.Metagame);
        services.Register(new Entity("third", released), "Survival", GameData.Metagame);

        Assert.Same(first, services.Get<IReleasable>());
        services.Clear(GameData.Metagame);

        Assert.Same(first, services.Get<IReleasable>());
        Assert.Null(services.Get<IReleasable>("Survival"));
        Assert.Null(services.Get<IReleasable>("Never used"));
        Assert.Equal(["second", "third"], released);
    }

    [Fact]
    public void A_release_that_fails_keeps_no_other_alive()
    {
        services.Register(new Entity("a", released), GameData.Battle);
        // The name is written before OnRelease throws, so "b" is in the list although its release
        // fails. The exception ends up in the log and does not leave Clear, or "c" would never be
        // reached.
        services.Register(
            new Entity("b", released) { OnRelease = () => throw new InvalidOperationException("still busy") },
            GameData.Battle
        );
        Entity twice = new("c", released);
        services.Register(twice, GameData.Battle);
        // An object registered twice is released twice, hence "c" and "c" in the list.
        services.Register(twice, GameData.Battle);

        services.Clear(GameData.Battle);

        Assert.Equal(["a", "b", "c", "c"], released);
        Assert.Null(services.Get<Entity>());
        Assert.Contains("still busy", Assert.Single(LoggedErrors.Take()));
    }

    [Fact]
    public void What_listens_stops_with_its_release()
    {
        Bell bell = new();
        Guest guest = new(bell);
        services.Register(guest, GameData.Metagame);
        bell.Ring();

        services.Clear(GameData.Metagame);
        bell.Ring();

        // Two subscriptions and one ring make 2. The ring after Clear would make it 4 if the guest
        // still listened.
        Assert.Equal((2, true), (guest.heard, guest.hasGone));
    }

    [Fact]
    public void A_missing_service_is_named_with_who_needs_it()
    {
        InvalidOperationException fault = Assert.Throws<InvalidOperationException>(() => services.Require<IReleasable>("Survival"));
        Assert.Equal("GameServicesProviderTests needs IReleasable named 'Survival', which nobody has registered.", fault.Message);
    }

    private sealed class Bell
    {
        public event Action? OnRung;

        public void Ring() => OnRung?.Invoke();
    }

    private sealed class Guest : ListeningObject
    {
        public Guest(Bell bell)
        {
            // Each Listen pairs a subscription with its removal. One removal takes away one
            // handler, so subscribing Hear twice shows that both removals are run.
            Listen(() => bell.OnRung += Hear, () => bell.OnRung -= Hear);
            Listen(() => bell.OnRung += Hear, () => bell.OnRung -= Hear);
        }

        public int heard { get; private set; }
        public bool hasGone { get; private set; }

        protected override void Released() => hasGone = true;

        private void Hear() => heard++;
    }

    private sealed class Entity(string name, List<string> released) : IReleasable
    {
        public Action? OnRelease { get; init; }

        public void Release()
        {
            released.Add(name);
            OnRelease?.Invoke();
        }
    }
}
