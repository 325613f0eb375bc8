using Viruzurive.Battle.Rules.Teams;
using Viruzurive.BattleScene.Banners;
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Lessons.InBattle;
using Viruzurive.PlayerView.Hints;

namespace Viruzurive.Metagame.Lessons.FirstBattle;

/// <summary>The battle in which the player learns to fight. Once it is over it never comes again, and the story follows.</summary>
public sealed class BattleTutorialInjection : DefaultBattleInjection, ILessonSkipping
{
    private const string CompletedProtectedKey = "TUTOR_COMPLETED";

    public required IBattleRegimeExit battleExit { get; init; }

    public override int GetRandomSpeechChainsCount() => 0;
    public override int GetRandomSpeechChainLength() => 0;

    /// <summary>Elsewhere the computer may lead these heroes, too.</summary>
    public override bool IsHeroBot(bool isBot, Team team) => team == team.match.team2;

    /// <summary>Nobody has heard of these people yet: they introduce themselves.</summary>
    public override IEnumerator ShowStartNotification(NotificationHelper notification)
    {
        yield break;
    }

    public override void ProcessSuccessBattleResult(Action<bool> resultAppliedCallback)
    {
        FinishLessons();
        resultAppliedCallback(true);
    }

    /// <summary>Who has lost knows as much, and has heard all of it.</summary>
    public override void ProcessLostBattleResult(Action resultAppliedCallback)
    {
        FinishLessons();
        resultAppliedCallback();
    }

    public void AskToSkip() => ServicesProvider!.Require<IQuestionDialog>().ShowQuestionId("tutorial/ID_SKIP_BATTLE", yes =>
    {
        if (yes && current == this) ProcessSuccessBattleResult(_ => InterruptBattle());
    });

    protected override void DoLeaveBattle() => battleExit.EnterRegime(GameRegime.Comics);

    private void FinishLessons()
    {
        IPreferences preferences = ServicesProvider!.Require<IPreferences>();
        preferences.SetInt(ITutorialStorage.FirstBattleKey, 1);
        FirstStory.SetDue(preferences, true);
        ServicesProvider!.Require<IDeviceProtectedLocalStorage>().SaveValue(CompletedProtectedKey, "1");
    }
}
