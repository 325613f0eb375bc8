/*
 * Shows the enemies, the player's heroes with his attack team, and the start button, and turns
 * touches on them into events for a controller. It decides nothing itself: the portraits and team
 * change only when its methods are called. Work on the player's side is handed to attackTeam,
 * while the defenders are handled here. Each defender's scene object carries the hero's id as its
 * name, which ties together setting portraits, showing titles and reporting clicks.
 */
using Viruzurive.BattleScene;
using Viruzurive.Common.Texts;
using Viruzurive.Player.Pictures;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.BattleSetup.Preparation;

public abstract class PrepareForBattleView : Widget, IPrepareForBattleView
{
    public event Action<string, Alignment>? OnShowHeroInfo;
    public event Action<string, Alignment>? OnShowMercenaryInfo;
    public event Action? OnHideHeroInfo;
    public event Action? OnStartBattle;
    public event Action? OnViewClosed;

    /// <summary>
    /// Handlers go straight to the team view, and so do those of the three events below. There is
    /// therefore nothing to raise here, and attackTeam must be set before anyone subscribes.
    /// </summary>
    public event Action<string>? OnHeroDoubleClicked
    {
        add => attackTeam.OnHeroDoubleClicked += value;
        remove => attackTeam.OnHeroDoubleClicked -= value;
    }
    public event Action<string>? OnRemoveAttackHero
    {
        add => attackTeam.OnRemoveTeamHero += value;
        remove => attackTeam.OnRemoveTeamHero -= value;
    }
    public event Action? OnSelectMercenary
    {
        add => attackTeam.OnMercenaryClicked += value;
        remove => attackTeam.OnMercenaryClicked -= value;
    }
    public event Action? OnUseMercenary
    {
        add => attackTeam.OnMercenaryDoubleClicked += value;
        remove => attackTeam.OnMercenaryDoubleClicked -= value;
    }

    /// <summary>The portraits of the enemies. If there are more enemies than portraits, the others aren't shown.</summary>
    public required ImageMiniAvatarView[] defenders { get; init; }
    public required UserTeamView attackTeam { get; init; }
    public required PlayButton playButton { get; init; }

    public void SetDefenderPortraitAt(int index, string heroId, IHeroResource avatar)
    {
        // Keeps extra enemies from running past the array. With three portraits and five enemies,
        // indexes 3 and 4 are passed over.
        if (index >= defenders.Length)
            return;
        avatar.ConnectToPortrait(defenders[index]);
        // The name is the only record of who stands here. SetHeroTitle searches by it, and the
        // click and hold handlers report it.
        defenders[index].sceneObject.name = heroId;
        defenders[index].Show();
    }

    /// <summary>
    /// Hides all portraits, so that a battle with fewer enemies than the last one leaves no old
    /// faces. SetDefenderPortraitAt shows again those that are needed.
    /// </summary>
    public void ClearDefendersPortraits()
    {
        foreach (MiniAvatarViewBase defender in defenders)
        {
            defender.Clear();
            defender.Hide();
        }
    }

    public void SetPortraitForUserHero(string heroId, IHeroResource avatar, bool locked, int heroOrder) =>
        attackTeam.SetPortraitForUserHero(heroId, avatar, locked, heroOrder);

    /// <summary>
    /// The caller doesn't say which side the hero is on, so the team view and the defenders both
    /// get the title, matched by id. Defenders need their portraits set first, and they take no
    /// notice of the limit.
    /// </summary>
    public void SetHeroTitle(string heroId, string nameId, int level, bool isAtLimit = false)
    {
        attackTeam.SetHeroTitle(heroId, nameId, level, isAtLimit);
        foreach (ImageMiniAvatarView defender in defenders)
            if (defender.sceneObject.name == heroId)
                defender.title?.ShowWith(nameId, level);
    }

    public void UpdatePortraitForUserHero(string heroId, IHeroResource avatar) => attackTeam.UpdatePortraitForUserHero(heroId, avatar);

    public void AddHeroToAttackTeam(string heroId) => attackTeam.AddHeroToTeam(heroId);

    public void RemoveHeroFromAttackTeam(string heroId) => attackTeam.RemoveHeroFromTeam(heroId);

    public void SetUserHeroHealth(string heroId, float healthPercent) => attackTeam.SetHeroHealth(heroId, healthPercent);

    public void SetUserHeroHealthRestoreTime(string heroId, int timeLeft) => attackTeam.SetHeroHealthRestoreTime(heroId, timeLeft);

    public void ClearAttackTeam() => attackTeam.ClearTeamPortraits();

    public void UnlockMercenariesControls(bool unlock) => attackTeam.UnlockMercenariesControls(unlock);

    public void LetStartBattle(bool let)
    {
        if (let)
            playButton.MakeActive();
        else
            playButton.MakeInactive();
    }

    public void OnPlayButtonClicked() => OnStartBattle?.Invoke();

    public override void Open() => WhenFree(base.Open);

    protected override void Created()
    {
        base.Created();
        // Clicks present a hero in the center with a sound. Holding shows him only until release,
        // to the right for the player's heroes and to the left for defenders.
        attackTeam.OnHeroClicked += Present;
        attackTeam.OnHeroHold += id => OnShowHeroInfo?.Invoke(id, Alignment.Right);
        attackTeam.OnTeamMercenaryClicked += id => OnShowMercenaryInfo?.Invoke(id, Alignment.Center);
        attackTeam.OnMercenaryHold += id => OnShowMercenaryInfo?.Invoke(id, Alignment.Right);
        attackTeam.OnHeroHoldFinished += HideHeroInfo;
        foreach (MiniAvatarViewBase defender in defenders)
        {
            defender.disabledDoubleClick = true;
            // The name is read at the moment of the click, not when the handler is added. The
            // handlers can thus be set up once, before any defender is known, and stay right when
            // the enemies change.
            defender.OnClicked += _ => Present(defender.sceneObject.name);
            defender.OnHoldStart += _ => OnShowHeroInfo?.Invoke(defender.sceneObject.name, Alignment.Left);
            defender.OnHoldFinish += _ => HideHeroInfo();
        }
    }

    protected override void OnBecameInactive()
    {
        // A drag still under way is completed first, so that listeners of OnViewClosed don't meet
        // a half-moved hero.
        attackTeam.CompleteDrag();
        OnViewClosed?.Invoke();
    }

    private void Present(string heroId)
    {
        OnShowHeroInfo?.Invoke(heroId, Alignment.Center);
        // Without an audio player the click is silent, but the hero is still presented.
        UIManager.main.audioPlayer?.PlaySound("click");
    }

    private void HideHeroInfo() => OnHideHeroInfo?.Invoke();
}

/// <summary>
/// The start button. It looks disabled while the team is empty but can still be pressed: then, as when pointed at, it tells what is
/// missing.
/// </summary>
public sealed class PlayButton : Component
{
    public required Button button { get; init; }

    public void MakeActive() => Show(refuses: false);

    public void MakeInactive() => Show(refuses: true);

    private void Show(bool refuses)
    {
        button.ShowRefusing(refuses);
        // The text is given as a function, so it is looked up when it is called for, not when the
        // state is set. Null takes the hint away once the team has a hero.
        button.called = refuses ? static () => Localization.Loc("default/ID_SELECT_ATTACK_TEAM") : null;
    }
}
