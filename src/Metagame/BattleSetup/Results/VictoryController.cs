using Viruzurive.Player.Heroes;

namespace Viruzurive.Metagame.BattleSetup.Results;

public interface IVictoryController
{
    /// <param name="heroes">The heroes of the side whose victory or defeat it is.</param>
    /// <param name="closed">Called once the window has closed, or at once when it can't be loaded.</param>
    void Activate(IEnumerable<IHero> heroes, bool success, Action closed);
}

/// <summary>Shows the result of a battle that was decided elsewhere.</summary>
public sealed class VictoryController(IVictoryViewLoader viewLoader, IAudioPlayer audioPlayer) : ObjectUnderProfiler, IVictoryController
{
    private readonly KeptView<IVictoryView> window = new(viewLoader.LoadView);
    private Action? onClosed;

    public void Activate(IEnumerable<IHero> heroes, bool success, Action closed)
    {
        onClosed = closed;
        window.Use(Show, loaded => loaded.OnViewClosed += ViewClosed, missing: ViewClosed);

        void Show(IVictoryView shown)
        {
            audioPlayer.PlaySound(success ? "battle_ui_win" : "battle_ui_defeat");
            shown.Show(heroes, success);
        }
    }

    private void ViewClosed()
    {
        Action? closed = onClosed;
        onClosed = null;
        closed?.Invoke();
    }
}

public sealed class VictoryLoadingOperation(IGameServicesProvider servicesProvider, GameData dataId, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        servicesProvider.Register(
            new VictoryController(
                new VictoryViewLoader(new("Metagame/UI/Widgets/VictoryWidget"), servicesProvider, dataId),
                servicesProvider.Require<IAudioPlayer>()
            ),
            dataId
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
