using System.Globalization;
using Viruzurive.Player.Messages;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.PlayerView.Messages.Talks;

/// <summary>The farewell talks at the end of each chapter, and the talk after the last one. Each is given once.</summary>
public static class LastWords
{
    private const string Ending = "ENDING",
        Afterwards = "AFTERWARDS";

    /// <summary>The farewell of the chapter's mentor, once the way to the next chapter is open.</summary>
    public static string? TakeFarewell(IGameServicesProvider services)
    {
        IWarmodeStorage storage = services.Require<IWarmodeStorage>();
        if (
            storage.farewellHeard || !services.Require<IProvincesProvider>().GetUserProvinces().Any(static province => province.chapterExit)
        )
            return null;
        storage.farewellHeard = true;
        return FarewellOf(storage.currentChapter);
    }

    public static string FarewellOf(int chapter) => string.Create(CultureInfo.InvariantCulture, $"chapter_{chapter + 1}_end");

    public static bool IsWarOver(IComicsStorage told) => told.IsComicsUnlocked(Ending);

    /// <summary>The talk on the first return to town after the campaign is complete.</summary>
    public static string? TakeAfterwards(IGameServicesProvider services)
    {
        IComicsStorage told = services.Require<IComicsStorage>();
        if (!IsWarOver(told) || told.IsComicsUnlocked(Afterwards))
            return null;
        told.SetComicsUnlocked(Afterwards);
        return "afterwards";
    }
}
