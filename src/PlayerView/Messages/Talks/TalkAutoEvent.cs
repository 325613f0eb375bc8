using Viruzurive.BattleScene.Speech;
using Viruzurive.Engine.Frames;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Messages.Talks;

/// <summary>Starts a talk that is due, over the current screen.</summary>
/// <param name="takeDue">Returns the id of the talk that is due, once; none when there is none.</param>
public sealed class TalkAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IGameServicesProvider services, Func<string?> takeDue)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.CanWait;

    protected override void RunEvent()
    {
        if (
            takeDue() is not { } id
            || World
                .current.resources.Load<ScenarioSpeechConfig>(ScenarioSpeechConfigLoader.Location)
                ?.dialogs.FirstOrDefault(talk => talk.id == id)
                is not { } due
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
            Listen(() => view.OnClosed += Heard, () => view.OnClosed -= Heard);
            view.SetService(new ScenarioSpeechViewMetagameService(services.Require<IHeroesRepository>()));
            view.SetPlace(null);
            view.Activate(due);
        });
    }

    private void Heard(IWidget view) => OnEventShown();
}
