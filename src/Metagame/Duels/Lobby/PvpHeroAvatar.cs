using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.Duels.Lobby;

/// <summary>
/// The portrait of one of the player's heroes, or of one of his coats. It shows in which team he is and whether he can be placed.
/// </summary>
public sealed class PvpHeroAvatar : ComponentUnderProfiler
{
    private bool isUnlocked = true,
        isAttacker,
        isDefender,
        isReady;

    public required UserHeroAvatar portrait { get; init; }
    public required SceneObject attackTeamIcon { get; init; }
    public required SceneObject defendersTeamIcon { get; init; }

    /// <summary>The shadow over a coat that the player doesn't own.</summary>
    public required SceneObject teamShadow { get; init; }

    /// <summary>The sign on a coat that is earned and can be taken. A coat that isn't earned yet has a question mark instead.</summary>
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

    /// <summary>Whether the hero can still be placed: he may already be in both teams.</summary>
    public bool canBePlaced => unlocked && !(usedInAttack && usedInDefenders);

    protected override void Created() => ShowState();

    private void ShowState()
    {
        teamShadow.active = !unlocked;
        (notifyIcon.active, questionIcon.active) = (!unlocked && notify, !unlocked && !notify);
        (attackTeamIcon.active, defendersTeamIcon.active) = (canBePlaced && usedInAttack, canBePlaced && usedInDefenders);
        portrait.heroAvatar.effectAmount = canBePlaced ? 0 : 1;
    }
}

public static class PvpHealthExtensions
{
    /// <param name="info">The hero's health; null for a hero who is well.</param>
    public static void ShowHealth(this UserHeroAvatar portrait, IPvpHeroHealthInfo? info)
    {
        portrait.SetHealthPercent(info?.healingFraction ?? 1);
        portrait.SetHealthRestoreTime(info?.healingDuration ?? 0);
    }
}
