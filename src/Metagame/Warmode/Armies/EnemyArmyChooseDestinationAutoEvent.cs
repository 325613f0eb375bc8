using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Warmode.Armies;

public sealed class EnemyArmyChooseDestinationAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IArmiesMover armiesMover)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.Due;

    protected override void RunEvent()
    {
        Listen(() => armiesMover.OnArmyMoved += OnEventShown, () => armiesMover.OnArmyMoved -= OnEventShown);
        armiesMover.MoveActiveArmies();
    }
}
