using Viruzurive.Player.Ads;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Lessons;

/// <summary>The first steps through town and map, up to the healed heroes.</summary>
public sealed class GuidedPart(IGameServicesProvider services) : ObjectUnderProfiler
{
    private const int ProvincesInLessons = 2;

    private static readonly string[] lessons =
    [
        "CITYBUILDER_INTRO_INFO",
        "START_FIRST_BATTLE",
        "FIRST_ATTACK",
        "FIRST_POSTAGE",
        "FIRST_HOUSE",
        TutorialStorage.LAST_SCENARIO_OF_MAIN_TUTORIAL,
    ];

    /// <summary>Marks the lessons as learnt for a player who owns more provinces than they would lead him to.</summary>
    public void LeaveBehindWhoKnows()
    {
        ITutorialStorage storage = services.Require<ITutorialStorage>();
        if (
            storage.mainTutorialCompleted
            || services.Get<IProvincesProvider>() is not { } provinces
            || provinces.GetUserProvinces().Count() <= ProvincesInLessons
        )
            return;
        services.Require<IAdsStorage>().allAdsBlocked = false;
        foreach (string lesson in lessons)
            if (!storage.ScenarioCompleted(lesson))
                storage.SetScenarioCompleted(lesson);
    }
}
