using Viruzurive.BattleScene;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Metagame.BattleSetup.Preparation;

/// <summary>
/// The screen on which the player chooses his team: it shows his heroes, the team and the enemies. It only reports his wishes, and changes
/// nothing by itself.
/// </summary>
public interface IPrepareForBattleView
{
    /// <summary>Raised when the player wants this hero in his team.</summary>
    event Action<string> OnHeroDoubleClicked;
    event Action<string, Alignment> OnShowHeroInfo;
    event Action<string, Alignment> OnShowMercenaryInfo;
    event Action OnHideHeroInfo;
    event Action<string> OnRemoveAttackHero;
    event Action OnStartBattle;
    event Action OnViewClosed;
    event Action OnSelectMercenary;
    event Action OnUseMercenary;

    void Open();
    void Close();
    void CloseInstantly();
    void SetDefenderPortraitAt(int index, string heroId, IHeroResource avatar);

    /// <param name="heroOrder">The hero's place in the list, from 1.</param>
    void SetPortraitForUserHero(string heroId, IHeroResource avatar, bool locked, int heroOrder);

    /// <summary>Sets the name and level below a hero's portrait, on whichever side he is.</summary>
    /// <param name="isAtLimit">Whether the hero learns nothing more at this level.</param>
    void SetHeroTitle(string heroId, string nameId, int level, bool isAtLimit = false);
    void UpdatePortraitForUserHero(string heroId, IHeroResource avatar);
    void AddHeroToAttackTeam(string heroId);
    void RemoveHeroFromAttackTeam(string heroId);

    /// <summary>Changes only how the start button looks. It can still be pressed, and then tells why the battle can't start.</summary>
    void LetStartBattle(bool let);

    /// <param name="healthPercent">The share of his health that the hero has, from 0 to 1.</param>
    void SetUserHeroHealth(string heroId, float healthPercent);
    void SetUserHeroHealthRestoreTime(string heroId, int timeLeft);
    void ClearAttackTeam();
    void ClearDefendersPortraits();
    void UnlockMercenariesControls(bool unlock);
}

public interface IPrepareForBattleViewLoader<TView>
    where TView : class, IPrepareForBattleView
{
    /// <param name="loadedCallback">Called with the window; with null when there is none.</param>
    void LoadView(Action<TView?> loadedCallback);
}
