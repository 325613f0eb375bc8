using Viruzurive.PlayerView.Hints;

namespace Viruzurive.Metagame.Lessons;

/// <summary>Leads to something new after the first steps. Nobody has to go there now.</summary>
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
