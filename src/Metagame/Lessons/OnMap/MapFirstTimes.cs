/*
 * Checks the map for features worth announcing each time it starts, once the main tutorial is
 * completed. Find yields the names of those present in order of priority, and FirstTimes.Tell is
 * tried on each until one is accepted.
 */
using Viruzurive.Metagame.Lessons.Everywhere;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Lessons.OnMap;

/// <summary>Looks for features that the player hasn't heard of whenever he is free to use the map, and announces one at a time.</summary>
public sealed class MapFirstTimes : ListeningObject
{
    public MapFirstTimes(IGameServicesProvider services)
    {
        IWarmodeStatusProvider status = services.Require<IWarmodeStatusProvider>();
        Listen(() => status.OnStarted += Look, () => status.OnStarted -= Look);

        void Look()
        {
            // Any stops at the first name for which Tell returns true. As Find is lazy, the
            // conditions after that name aren't evaluated: if "army" is refused and "lost
            // province" accepted, the chapter isn't looked at.
            if (services.Require<ITutorialStorage>().mainTutorialCompleted)
                _ = Find(services).Any(services.Require<FirstTimes>().Tell);
        }
    }

    /// <summary>
    /// The order of the yields is the priority, so moving one changes which feature is announced
    /// first. The services are fetched anew for each look.
    /// </summary>
    private static IEnumerable<string> Find(IGameServicesProvider services)
    {
        IWarmodeStorage storage = services.Require<IWarmodeStorage>();
        IWarmodeModel map = services.Require<IWarmodeModel>();
        IProvincesIncomeChangeHandler incomes = services.Require<IProvincesIncomeChangeHandler>();
        IHolesConfig fog = services.Require<IConfigsRepository>().GetConfig<IHolesConfig>("")!;
        IHolesStorage holes = services.Require<IHolesStorage>();
        IProvincesProvider provinces = services.Require<IProvincesProvider>();
        IProvince[] all = [.. provinces.availableProvincesIds.Select(id => provinces.GetProvinceBy(id)!)];
        // The provinces that can be attacked now; the checks for lost provinces, exits and chests
        // look at these and not at the whole map.
        IProvince[] next = [.. all.Where(province => map.CanAttackProvince(province.id))];
        if (storage.GetActiveArmy() is not null)
            yield return "army";
        // A province that the player once conquered and can attack again must have been lost
        // since.
        if (next.Any(province => storage.GetProvinceWasConquestByUser(province.id)))
            yield return "lost province";
        if (storage.currentChapter > 0)
            yield return "new chapter";
        if (services.Require<IX2ExpAnnouncementTimeProvider>().isAvailable)
            yield return "double experience";
        if (next.Any(province => province.chapterExit))
            yield return "way out";
        if (next.Any(HidesChest))
            yield return "fort";
        // Starts at 1 to leave out the first hole: with three holes it checks 1 and 2, with one
        // hole none.
        if (Enumerable.Range(1, fog.holesTotal - 1).Any(i => holes.IsBurnt(fog.GetHoleId(i))))
            yield return "fog"; // the first burns as one arrives
        if (all.Any(province => province.belongToUser && incomes.MaxIncomeAchieved(province.id)))
            yield return "full province";
    }

    /// <summary>
    /// A case-sensitive search in the raw config text, so the reward isn't parsed.
    /// </summary>
    private static bool HidesChest(IProvince province) => province.rewardConfig.Contains("lootboxes", StringComparison.Ordinal);
}
