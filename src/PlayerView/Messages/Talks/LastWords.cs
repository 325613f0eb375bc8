using System.Globalization;
using Viruzurive.Player.Messages;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.PlayerView.Messages.Talks;

/// <summary>A talk that the player hasn't heard yet.</summary>
/// <param name="SetHeard">Called at the end of the talk. A player who closes the game before that hears the talk again.</param>
public sealed record DueTalk(string Id, Action SetHeard);

/// <summary>The farewell talks at the end of each chapter, and the talk after the last one. Each is heard once.</summary>
public static class LastWords
{
    private const string Ending = "ENDING",
        Afterwards = "AFTERWARDS";

    /// <summary>The farewell of the chapter's mentor, once the way to the next chapter is open.</summary>
    public static DueTalk? FindFarewell(IGameServicesProvider services)
    {
        IWarmodeStorage storage = services.Require<IWarmodeStorage>();
        bool isDue =
            !storage.farewellHeard
            && services.Require<IProvincesProvider>().GetUserProvinces().Any(static province => province.chapterExit);
        return isDue ? new(FarewellOf(storage.currentChapter), () => storage.farewellHeard = true) : null;
    }

    public static string FarewellOf(int chapter) => string.Create(CultureInfo.InvariantCulture, $"chapter_{chapter + 1}_end");

    public static bool IsWarOver(IComicsStorage told) => told.IsComicsUnlocked(Ending);

    /// <summary>The talk on the first return to town after the campaign is complete.</summary>
    public static DueTalk? FindAfterwards(IGameServicesProvider services)
    {
        IComicsStorage told = services.Require<IComicsStorage>();
        bool isDue = IsWarOver(told) && !told.IsComicsUnlocked(Afterwards);
        return isDue ? new("afterwards", () => told.SetComicsUnlocked(Afterwards)) : null;
    }
}
