using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.Warmode.Attack;

namespace Viruzurive.Metagame.Lessons.Everywhere;

/// <summary>A task that the player has to do in the window before an attack.</summary>
/// <param name="parameters">The steps that have to be done again when the player closes the window instead.</param>
public abstract class TeamTask(IGameServicesProvider services, string parameters) : WaitingTask
{
    protected IPrepareForBattleStatusProvider preparation { get; } = services.Require<IPrepareForBattleStatusProvider>();

    protected void WaitForClosing() => LeadBackFrom(nameof(AttackView), parameters, services);
}

[TutorialTask("Common", "Pick Team")]
public sealed class PickTeamForBattleTask(IGameServicesProvider services, string parameters) : TeamTask(services, parameters)
{
    public override void HandleUserActions()
    {
        if (preparation.fullTeamPicked)
        {
            Complete();
            return;
        }
        WaitFor(() => preparation.OnPickFullTeam += Complete, () => preparation.OnPickFullTeam -= Complete);
        WaitForClosing();
    }
}

/// <summary>Waits until the player starts the battle. Until then he can't start it with an empty place in the team.</summary>
[TutorialTask("Common", "Start Battle")]
public sealed class StartBattleTask(IGameServicesProvider services, string parameters) : TeamTask(services, parameters)
{
    public override void HandleUserActions()
    {
        preparation.startBattleOnlyWithFullTeam = true;
        WaitFor(() => preparation.OnBattleConfirmed += Complete, () => preparation.OnBattleConfirmed -= Complete);
        WaitForClosing();
    }

    public override void IgnoreUserActions()
    {
        base.IgnoreUserActions();
        preparation.startBattleOnlyWithFullTeam = false;
    }
}
