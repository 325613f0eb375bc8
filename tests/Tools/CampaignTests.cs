using Viruzurive.Bench.Campaign;

namespace Viruzurive.Tests.Tools;

/// <summary>Somebody plays for a few days without a window.</summary>
public sealed class CampaignTests
{
    private const int FirstEvening = 1_767_290_400, Days = 4;

    [Fact]
    public void A_game_that_is_killed_every_night_goes_on_as_one_that_is_not()
    {
        string[] evenings = Play(isKilled: false);
        Assert.Equal(evenings, Play(isKilled: true));
        Assert.Equal(Days, evenings.Length);
    }

    private static string[] Play(bool isKilled)
    {
        using FreshFolder folder = new();
        using Player player = new(folder.path, Habit.All[0], seed: 1, FirstEvening);
        player.Play(Days, isKilled);
        return
        [
            .. player.diary.Evenings.Select(evening =>
                $"{evening.Day}: town {evening.City}, best {evening.Best}, {evening.Heroes} heroes, {evening.Lands} provinces, {evening.Wins} of {evening.Fights} battles, {string.Join(", ", evening.Purse)}, {evening.Notes}"),
        ];
    }
}
