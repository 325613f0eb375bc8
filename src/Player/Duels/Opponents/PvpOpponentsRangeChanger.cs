using Viruzurive.Player.Online;

namespace Viruzurive.Player.Duels.Opponents;

/// <summary>Tells the server when the player has done something that should bring him stronger or weaker opponents.</summary>
public sealed class PvpOpponentsRangeChanger(IGameServerRequest request) : ObjectUnderProfiler, IPvpOpponentsRangeChanger
{
    private const int TimeoutSeconds = 60;

    public void AddChangeCondition(IPvpOpponentsRangeChangeCondition condition)
    {
        condition.OnSatisfied += ChangeRange;
        condition.OnReleased += Forget;
    }

    private void ChangeRange(IPvpOpponentsRangeChangeCondition condition) =>
        request.Send(condition.changeAlgorithm, condition.changeAlgorithmArgs, TimeoutSeconds, true, null);

    private void Forget(IPvpOpponentsRangeChangeCondition condition)
    {
        condition.OnSatisfied -= ChangeRange;
        condition.OnReleased -= Forget;
    }
}
