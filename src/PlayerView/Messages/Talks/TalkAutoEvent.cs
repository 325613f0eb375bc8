using Viruzurive.BattleScene.Speech;
using Viruzurive.Engine.Frames;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Messages.Talks;

/// <summary>A talk whose moment has come, over whatever the player sees.</summary>
/// <param name="takeDue">Gives the talk's id once; none when nobody has anything to say.</param>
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
