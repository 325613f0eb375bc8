using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Hints;

namespace Viruzurive.Metagame.Lessons;

/// <summary>The first steps through town and map, up to the healed heroes.</summary>
public sealed class GuidedPart(IGameServicesProvider services) : ObjectUnderProfiler, ILessonSkipping
{
    private const int ProvincesInLessons = 2;

    private static readonly string[] lessons =
    [
        "CITYBUILDER_INTRO_INFO",
        "WAY_TO_THE_MAP",
        "START_FIRST_BATTLE",
        "FIRST_ATTACK",
        "FIRST_POSTAGE",
        "FIRST_HOUSE",
        TutorialStorage.LAST_SCENARIO_OF_MAIN_TUTORIAL,
    ];

    public void AskToSkip() =>
        services
            .Require<IQuestionDialog>()
            .ShowQuestionId("tutorial/ID_SKIP_STEPS", yes =>
            {
                if (!yes)
                    return;
                ITutorialSkipHandler running = services.Require<ITutorialSkipHandler>();
                foreach (string lesson in lessons)
                    running.FinishScenario(lesson);
                Learn(services.Require<ITutorialStorage>());
                // Ends what the lessons had allowed: free healing and the lasting speed-up button.
                services.Get<IHealingPriceController>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER)?.SetHealForFree(false);
                if (services.Get<ISpeedUpButtonHidingHandler>() is { } button)
                    button.hideSpeedUpButton = true;
            });

    /// <summary>Marks the lessons as learnt for a player who owns more provinces than they would lead him to.</summary>
    public void LeaveBehindWhoKnows()
    {
        ITutorialStorage storage = services.Require<ITutorialStorage>();
        if (
            !storage.mainTutorialCompleted
            && services.Get<IProvincesProvider>() is { } provinces
            && provinces.GetUserProvinces().Count() > ProvincesInLessons
        )
            Learn(storage);
    }

    private void Learn(ITutorialStorage storage)
    {
        services.Require<IAdsStorage>().allAdsBlocked = false;
        foreach (string lesson in lessons)
            if (!storage.ScenarioCompleted(lesson))
                storage.SetScenarioCompleted(lesson);
    }
}
