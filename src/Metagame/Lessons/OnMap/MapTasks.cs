/*
 * Implements the lesson steps that take place on the map. TutorialParts creates them by id, and a
 * step begins its work in HandleUserActions. Some tasks act on the game and call Complete at once;
 * others use WaitFor with a pair of actions that subscribe and unsubscribe, and complete when the
 * awaited event comes. Tasks whose goal may already be reached check that first.
 */
using System.Globalization;
using Viruzurive.Metagame.BattleSetup.Boosters;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Map;
using Viruzurive.Metagame.Warmode.Map.Grid;
using Viruzurive.Player.Boosters;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.Lessons.OnMap;

/// <summary>Waits until the player attacks a province, which blinks meanwhile.</summary>
/// <param name="parameters">The province's number, then after commas the numbers of others that will do as well.</param>
[TutorialTask("Warmode", "Attack Province")]
public sealed class AttackProvinceTask(IGameServicesProvider services, string parameters) : WaitingTask
{
    /// <summary>
    /// Passed to BlinkProvince for blinking that isn't meant to stop by itself, which is why
    /// IgnoreUserActions has to stop it.
    /// </summary>
    private const int Endless = -1;

    private readonly IConquestMapClicksHandler clicks = services.Require<IConquestMapClicksHandler>();
    private readonly IProvincesBlinkHandler blinks = services.Require<IProvincesBlinkHandler>();
    /// <summary>
    /// The first number has a special role: with "12,15" province 12 blinks, but an attack on
    /// either completes the task. Each part must be a number, or the constructor throws and the
    /// scenario is left out.
    /// </summary>
    private readonly int[] provinceIds = [.. parameters.Split(',').Select(static id => int.Parse(id, CultureInfo.InvariantCulture))];

    public override void HandleUserActions()
    {
        WaitFor(() => clicks.OnProvinceAttacked += CompleteFor, () => clicks.OnProvinceAttacked -= CompleteFor);
        blinks.BlinkProvince(provinceIds[0], Endless);
    }

    /// <summary>
    /// Has to stop the same province that HandleUserActions made blink; the base call alone knows
    /// nothing of the blinking.
    /// </summary>
    public override void IgnoreUserActions()
    {
        base.IgnoreUserActions();
        blinks.StopBlinkProvince(provinceIds[0]);
    }

    private void CompleteFor(int attacked)
    {
        // An attack on a province that isn't listed leaves the task waiting.
        if (provinceIds.Contains(attacked))
            Complete();
    }
}

/// <param name="parameters">The booster's index, from 0.</param>
[TutorialTask("Warmode", "Buy Booster")]
public sealed class BuyBoosterTask(IGameServicesProvider services, string parameters) : WaitingTask
{
    private readonly IBoostersStatusProvider boosters = services.Require<IBoostersStatusProvider>();
    private readonly int boosterIndex = int.Parse(parameters, CultureInfo.InvariantCulture);

    public override void HandleUserActions() =>
        WaitFor(() => boosters.OnBoosterBought += CompleteFor, () => boosters.OnBoosterBought -= CompleteFor);

    private void CompleteFor(int bought)
    {
        // Buying another booster doesn't count, and the task goes on waiting.
        if (bought == boosterIndex)
            Complete();
    }
}

/// <param name="parameters">The booster's index, from 0.</param>
[TutorialTask("Warmode", "Lock Booster")]
public sealed class LockBoosterTask(IGameServicesProvider services, string parameters) : TutorialTask
{
    private readonly IBoostersStorage boosters = services.Require<IBoostersStorage>();
    private readonly int boosterIndex = int.Parse(parameters, CultureInfo.InvariantCulture);

    public override void HandleUserActions()
    {
        // Writes the flag straight to storage and completes in the same call, with nothing to wait
        // for from the player.
        boosters.SetBoosterUnlocked(boosterIndex, false);
        Complete();
    }
}

[TutorialTask("Warmode", "Exit Warmode")]
public sealed class ExitWarmodeTask(IGameServicesProvider services) : WaitingTask
{
    private readonly IConquestMapExitHandler exit = services.Require<IConquestMapExitHandler>();

    /// <summary>
    /// Leaving the map is the whole condition, so Complete is subscribed without a filter.
    /// </summary>
    public override void HandleUserActions() => WaitFor(() => exit.OnExit += Complete, () => exit.OnExit -= Complete);
}

[TutorialTask("Warmode", "Force Return to Citybuilder")]
public sealed class ForceReturnToCitybuilderTask(IGameServicesProvider services) : TutorialTask
{
    private readonly ICityBuilderRegimeStarter city = services.Require<ICityBuilderRegimeStarter>();

    public override void HandleUserActions()
    {
        // The change of regime is requested before the step is reported as complete.
        city.StartCityBuilderRegime();
        Complete();
    }
}

[TutorialTask("Warmode", "Wait Burning")]
public sealed class WaitBurningMapTask(IGameServicesProvider services) : WaitingTask
{
    private readonly IHoleAnimationsHandler holes = services.Require<IHoleAnimationsHandler>();

    public override void HandleUserActions()
    {
        // When no animation is running there may be no finish to wait for, and the lesson would
        // stand still; the task is then complete at once.
        if (holes.isAnimationsRunning)
            WaitFor(() => holes.OnHoleAnimationsFinished += Complete, () => holes.OnHoleAnimationsFinished -= Complete);
        else
            Complete();
    }
}

/// <param name="parameters">The step at which the lesson continues when a mercenary has already been hired.</param>
[TutorialTask("Warmode", "Check Mercenary Selected")]
public sealed class CheckMercenarySelectedTask(IGameServicesProvider services, string parameters) : CheckTask(services, parameters)
{
    private readonly IWarmodeStorage storage = services.Require<IWarmodeStorage>();

    /// <summary>
    /// An empty id means that no mercenary has been hired. The value is read from storage whenever
    /// it is asked for, so a choice made after the task was created still counts.
    /// </summary>
    protected override bool holds => storage.selectedMercenaryId.Length > 0;
}

[TutorialTask("Warmode", "Clear Attack Team")]
public sealed class ClearAttackTeamTask(IGameServicesProvider services) : TutorialTask
{
    private readonly IAttackModel attack = services.Require<IAttackModel>();

    public override void HandleUserActions()
    {
        // ToArray takes a copy of the ids, because removing heroes could change the team while it
        // is being enumerated. Empty places are skipped: a team of "a", "" and "b" leads to two
        // removals.
        foreach (string heroId in attack.GetAttackTeam().Where(static heroId => heroId.Length > 0).ToArray())
            attack.RemoveHeroFromAttackTeam(heroId);
        Complete();
    }
}

[TutorialTask("Warmode", "Pick Mercenary")]
public sealed class PickMercenaryForBattleTask(IGameServicesProvider services) : WaitingTask
{
    private readonly IPrepareForBattleStatusProvider preparation = services.Require<IPrepareForBattleStatusProvider>();
    private readonly IWarmodeStorage storage = services.Require<IWarmodeStorage>();

    public override void HandleUserActions()
    {
        // The mercenary may be in the team before this step begins, and then no further addition
        // would come to complete it.
        if (storage.GetAttackTeamHeroes().Contains(storage.selectedMercenaryId))
            Complete();
        else
            WaitFor(() => preparation.OnHeroAddedToAttackTeam += CompleteFor, () => preparation.OnHeroAddedToAttackTeam -= CompleteFor);
    }

    private void CompleteFor(string heroId)
    {
        // Compared with the selection at this moment, so a mercenary chosen while the task waits
        // is recognised; adding any other hero changes nothing.
        if (heroId == storage.selectedMercenaryId)
            Complete();
    }
}
