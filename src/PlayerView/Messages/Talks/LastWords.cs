using System.Globalization;
using Viruzurive.Player.Messages;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.PlayerView.Messages.Talks;

/// <summary>What is left to be said at the end of a land, and after the last one. Each is given once.</summary>
public static class LastWords
{
    private const string Ending = "ENDING",
        Afterwards = "AFTERWARDS";

    /// <summary>Once the way out of a land is open, whoever has led through it takes his leave.</summary>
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

    /// <summary>The first evening in town with nothing left to deliver.</summary>
    public static string? TakeAfterwards(IGameServicesProvider services)
    {
        IComicsStorage told = services.Require<IComicsStorage>();
        if (!IsWarOver(told) || told.IsComicsUnlocked(Afterwards))
            return null;
        told.SetComicsUnlocked(Afterwards);
        return "afterwards";
    }
}
