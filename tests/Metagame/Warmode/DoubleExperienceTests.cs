/*
 * Checks a repeating offer against a clock moved by hand, once with the provider open throughout
 * and once with it closed for nearly all the time. The test class serves as the provider's unlock
 * trigger.
 */
using Viruzurive.Metagame.Warmode.DoubleExperience;
using Viruzurive.Player.Shop;
using Viruzurive.Tests.PlayerView.Profile;

namespace Viruzurive.Tests.Metagame.Warmode;

/// <summary>An hour of waiting, then half an hour of double experience.</summary>
public sealed class DoubleExperienceTests : IX2ExpAnnouncementUnlockTrigger
{
    private const int Unlocked = 1_000_000;

    /// <summary>
    /// Subscribers are not kept, because raised never changes.
    /// </summary>
    public event Action OnRaised
    {
        add { }
        remove { }
    }

    public bool raised => true;

    /// <summary>
    /// A cycle lasts 3600 + 1800 = 5400 seconds. At 3601 the offer is one second old, leaving 1799;
    /// at 5401 the next wait has 3599 left.
    /// </summary>
    [Theory]
    [InlineData(3600, false, 0)]
    [InlineData(3601, true, 1799)]
    [InlineData(5400, true, 0)]
    [InlineData(5401, false, 3599)]
    [InlineData(5400 * 20 + 3601, true, 1799)]
    public void It_comes_and_goes_by_the_clock_whoever_watches(int seconds, bool available, int left)
    {
        foreach (bool away in (bool[])[true, false])
        {
            using FreshFolder folder = new();
            using LoadedProfile profile = new(folder.path);
            SetClock clock = new(Unlocked);
            X2ExpAnnouncementTimeProvider times = Open(profile, clock);
            times.SetMode(false);
            if (away)
            {
                times.Release();
                // The last second passes with the new provider open, so it has to catch up from
                // the profile.
                clock.Pass(seconds - 1);
                times = Open(profile, clock);
                clock.Pass(1);
            }
            else
                for (int i = 0; i < seconds; i++)
                    clock.Pass(1);
            Assert.Equal((available, left), (times.isAvailable, times.GetTimeLeft()));
            times.Release();
        }
    }

    private X2ExpAnnouncementTimeProvider Open(LoadedProfile profile, SetClock clock) =>
        new(profile.Get<IShopStorage>(), new(3600, 1800, 1, "gold:20"), clock, this);
}
