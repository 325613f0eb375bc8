/*
 * Runs a due talk as an automatic event: it finds the talk's words by id, opens the shared view
 * over the screen and waits until it closes. Closing marks the talk as heard and ends the event
 * through OnEventShown. Without a due talk, its words or the view, the event ends through
 * FinishEvent and nothing is marked.
 */
using Viruzurive.BattleScene.Speech;
using Viruzurive.Engine.Frames;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Messages.Talks;

/// <summary>Starts a talk that is due, over the current screen.</summary>
/// <param name="findDue">Gives the talk that is due, or none.</param>
public sealed class TalkAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IGameServicesProvider services, Func<DueTalk?> findDue)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    private DueTalk? due;

    protected override void RunEvent()
    {
        due = findDue();
        if (
            due is null
            || World
                .current.resources.Load<ScenarioSpeechConfig>(ScenarioSpeechConfigLoader.Location)
                ?.dialogs.FirstOrDefault(talk => talk.id == due.Id)
                is not { } words
        )
        {
            FinishEvent();
            return;
        }
        new ScenarioViewViewLoader(services).FindView(view =>
        {
            if (view is null)
            {
                FinishEvent();
                return;
            }
            // The second action undoes the first. Replays use the same view, and a handler left on
            // it would run when another talk closes.
            Listen(() => view.OnClosed += Heard, () => view.OnClosed -= Heard);
            view.SetService(new ScenarioSpeechViewMetagameService(services.Require<IHeroesRepository>()));
            view.SetPlace(null);
            view.Activate(words);
        });
    }

    private void Heard(IWidget view)
    {
        due!.SetHeard();
        OnEventShown();
    }
}
