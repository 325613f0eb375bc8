using Viruzurive.PlayerView.Hints;

namespace Viruzurive.Metagame.Lessons;

/// <summary>Lets the player skip a lesson about a feature that is unlocked after the first steps.</summary>
public sealed class LaterLesson(IGameServicesProvider services) : ILessonSkipping
{
    public void AskToSkip() =>
        services
            .Require<IQuestionDialog>()
            .ShowQuestionId("tutorial/ID_SKIP_LESSON", yes =>
            {
                if (yes)
                    services.Require<ITutorialSkipHandler>().FinishActiveScenario();
            });
}
