/*
 * Checks that the link to the spring parcel brings it once, and only to a town of level 7 or more.
 * Each presenter made by Start plays one start of the game, while the folder, the preferences and
 * the packs are the same for them all, so whatever one start remembers reaches the next through
 * those. The parcels that were applied are added up in a counter that the tests read.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.City;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Analytics;
using Viruzurive.PlayerView.Shop.Links;

namespace Viruzurive.Tests.PlayerView.Shop;

public sealed class DeepLinkTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;
    private int level,
        given;

    public DeepLinkTests()
    {
        game = new(folder.path, 1_700_000_000);
        // Any other parcel counts 10, so a wrong one can't pass for the right one: 1 expected
        // would become 10 or 11.
        game.Get<IPacksProvider>().OnPackApplied += (id, _) => given += id == "ID_SPRING_PACK" ? 1 : 10;
    }

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_link_brings_its_parcel_once_the_town_is_large_enough()
    {
        (string Link, int Level, int Given)[] starts =
        [
            ("", 9, 0),
            ("qorv://winterpack", 9, 0),
            ("qorv://springpack", 6, 0),
            ("", 6, 0),
            ("", 7, 0), // two starts ago: forgotten
            ("qorv://springpack", 6, 0),
            ("", 7, 1),
            ("", 7, 1),
            ("qorv://springpack?from=friend", 8, 1),
            ("QORV://SPRINGPACK", 9, 1),
        ];
        // The starts build on each other, and Given is the sum so far. A link that came too early,
        // at level 6, is remembered for one more start: at level 7 it works in the very next one,
        // but not after another start at level 6.
        foreach ((string link, int at, int expected) in starts)
        {
            // Has to be set before Start, which copies it into the presenter's Level.
            level = at;
            int called = 0;
            DeepLinkRewardsPresenter presenter = Start(link);
            presenter.CheckDeepLinkEntrance(() => called++);
            // Asking twice must answer twice, since the caller waits for it, yet bring no second
            // parcel.
            presenter.CheckDeepLinkEntrance(() => called++);
            Assert.Equal((link, expected, 2), (link, given, called));
        }
    }

    /// <summary>A link starts a second copy of the game, which can't run and leaves it to the first.</summary>
    [Fact]
    public void A_link_that_is_followed_while_the_game_runs_brings_its_parcel_too()
    {
        level = 7;
        DeepLinkRewardsPresenter presenter = Start("");
        presenter.CheckDeepLinkEntrance(() => { });
        Assert.Equal(0, given);
        // Puts the link into the folder that the running presenter's OpeningLink was given, so the
        // same presenter finds it at its next check.
        OpeningLink.Leave("qorv://springpack", folder.path);
        presenter.CheckDeepLinkEntrance(() => { });
        Assert.Equal(1, given);
    }

    /// <summary>He comes back by the link while a window is open, and ends the game there.</summary>
    [Fact]
    public void A_parcel_that_nobody_has_heard_of_yet_comes_at_the_next_start()
    {
        level = 7;
        DeepLinkRewardsPresenter presenter = Start("");
        OpeningLink.Leave("qorv://springpack", folder.path);
        // Without anyone to call back the parcel is held, and the link must not be used up by this
        // check.
        presenter.CheckDeepLinkEntrance(null);
        Assert.Equal(0, given);
        Start("").CheckDeepLinkEntrance(() => { });
        Assert.Equal(1, given);
    }

    private DeepLinkRewardsPresenter Start(string link) =>
        new(
            new OpeningLink(link, folder.path),
            new DefaultAnalyticsTracker(),
            game.Get<IPreferences>(),
            game.Get<IUserInfoStorage>(),
            new Level(level),
            game.Get<IPacksProvider>(),
            game.dialogs,
            game.Get<IInterpreter>(),
            new EmptyAudioPlayer(),
            new(game.dialogs, game.dialogs, game.clock, game.dialogs)
        );

    /// <summary>
    /// The level of one start is fixed, so nobody needs to be told of a change and listeners are
    /// dropped.
    /// </summary>
    private sealed record Level(int currentCityLevel) : ICityLevelProvider
    {
        public event Action<int> OnCityLevelChanged
        {
            add { }
            remove { }
        }
    }
}
