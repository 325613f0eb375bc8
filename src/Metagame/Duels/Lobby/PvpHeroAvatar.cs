using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.Duels.Lobby;

/// <summary>One of the player's heroes, or a coat of one: where he is needed, and whether he may be.</summary>
public sealed class PvpHeroAvatar : ComponentUnderProfiler
{
    private bool isUnlocked = true,
        isAttacker,
        isDefender,
        isReady;

    public required UserHeroAvatar portrait { get; init; }
    public required SceneObject attackTeamIcon { get; init; }
    public required SceneObject defendersTeamIcon { get; init; }

    /// <summary>A coat that the player hasn't got.</summary>
    public required SceneObject teamShadow { get; init; }

    /// <summary>It is earned, and lies ready. Otherwise it tells how it is earned.</summary>
    public required SceneObject notifyIcon { get; init; }
    public required SceneObject questionIcon { get; init; }

    public bool unlocked
    {
        get => isUnlocked;
        set
        {
            isUnlocked = value;
            ShowState();
        }
    }

    public bool usedInAttack
    {
        get => isAttacker;
        set
        {
            isAttacker = value;
            ShowState();
        }
    }

    public bool usedInDefenders
    {
        get => isDefender;
        set
        {
            isDefender = value;
            ShowState();
        }
    }

    public bool notify
    {
        get => isReady;
        set
        {
            isReady = value;
            ShowState();
        }
    }

    /// <summary>Nobody can be sent to a third place.</summary>
    public bool canBePlaced => unlocked && !(usedInAttack && usedInDefenders);

    protected override void Created() => ShowState();

    private void ShowState()
    {
        teamShadow.active = !unlocked;
        (notifyIcon.active, questionIcon.active) = (!unlocked && notify, !unlocked && !notify);
        (attackTeamIcon.active, defendersTeamIcon.active) = (unlocked && usedInAttack, unlocked && usedInDefenders);
        portrait.heroAvatar.effectAmount = canBePlaced ? 0 : 1;
    }
}

public static class PvpHealthExtensions
{
    /// <param name="info">None for somebody who is well.</param>
    public static void ShowHealth(this UserHeroAvatar portrait, IPvpHeroHealthInfo? info)
    {
        portrait.SetHealthPercent(info?.healingFraction ?? 1);
        portrait.SetHealthRestoreTime(info?.healingDuration ?? 0);
    }
}
