using Viruzurive.Player.City;
using Viruzurive.Player.Events;

namespace Viruzurive.Metagame.Events;

/// <summary>Reminds the player in town that a stage of a game event is reached and its reward not yet taken.</summary>
public sealed class GameEventsErrand : TownErrand
{
    private readonly IGameEventsNotificationMarker sign;
    private readonly IGameEventsModeUnlockCondition unlockCondition;

    public GameEventsErrand(IGameEventsNotificationMarker sign, IGameEventsModeUnlockCondition unlockCondition)
    {
        (this.sign, this.unlockCondition) = (sign, unlockCondition);
        Listen(() => sign.OnStateChanged += SignChanged, () => sign.OnStateChanged -= SignChanged);
        Listen(() => unlockCondition.OnSatisfied += TellChange, () => unlockCondition.OnSatisfied -= TellChange);
    }

    public override int amount => sign.visible && unlockCondition.satisfied ? 1 : 0;

    private void SignChanged(bool visible) => TellChange();
}
