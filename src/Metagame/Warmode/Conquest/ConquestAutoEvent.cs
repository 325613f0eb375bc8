using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Warmode.Conquest;

/// <summary>Whoever comes home from a victory sees first how the province becomes his.</summary>
public sealed class ConquestAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IConquestPresenter presenter)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => presenter.ShowConquest(OnEventShown);
}
