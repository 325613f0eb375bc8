/*
 * Lets the player pick the gate's bonus in a window, and tells other code which bonus is in use.
 * Show gives the cards their current infos and opens the window, while Connect creates the cards
 * and hooks up the view's events. A click on a card leads to ProcessBonusSelection, which either
 * activates the bonus or opens its description. The provider at the end is independent of the
 * window and follows the active bonus itself.
 */
using Viruzurive.Player.Duels.Bonuses;

namespace Viruzurive.Metagame.Duels.Bonuses;

public delegate void DefendersActiveBonusSelectorOpened();

public delegate void DefendersActiveBonusSelectorClosed();

/// <summary>Lets the player choose the bonus that his gate uses.</summary>
public interface IDefendersActiveBonusSelector
{
    event DefendersActiveBonusSelectorOpened OnOpened;
    event DefendersActiveBonusSelectorClosed OnClosed;

    void Show();
}

public sealed class DefendersActiveBonusSelector(
    IDefendersBonusInfoRepository infoRepository,
    IDefendersActiveBonusChanger activeBonusChanger,
    IDefendersBonusInfoDisplay infoDisplay,
    ViewLoader<IDefendersBonusView> viewLoader
) : ObjectUnderProfiler, IDefendersActiveBonusSelector
{
    private readonly KeptView<IDefendersBonusView> window = new(viewLoader.LoadView);

    public event DefendersActiveBonusSelectorOpened? OnOpened;
    public event DefendersActiveBonusSelectorClosed? OnClosed;

    public void Show() =>
        window.Use(
            shown =>
            {
                // The cards may date from an earlier showing, so each gets its current info before
                // the window opens.
                foreach (IDefendersBonusInfo info in infoRepository.bonusesInfo)
                    shown.UpdateBonusInfo(info);
                shown.Open();
                OnOpened?.Invoke();
            },
            Connect
        );

    /// <summary>
    /// Has to run once for each loaded view: a second run would add all cards again and handle each
    /// click twice.
    /// </summary>
    private void Connect(IDefendersBonusView loaded)
    {
        loaded.OnBonusClicked += ProcessBonusSelection;
        loaded.OnViewClosed += () => OnClosed?.Invoke();
        loaded.FillWith(infoRepository.bonusesInfo);
    }

    /// <summary>
    /// Has the gate use the chosen bonus from now on, if it is there and not in use yet. Any other bonus is explained to the player.
    /// </summary>
    private void ProcessBonusSelection(string bonusId)
    {
        // The pattern also fails for null, so an unknown bonus, a locked one and the one already
        // in use all lead to the description.
        if (infoRepository.GetShortInfoFor(bonusId) is not { canActivateBonus: true, bonusActive: false })
        {
            infoDisplay.ShowBonusInfo(bonusId);
            return;
        }
        // Activation returns the id of the bonus used until now. Two cards change, since one gains
        // the selection and the other loses it, and their infos are renewed only after the switch
        // so that they show the new state. The view ignores an info without a short info, as when
        // there was no previous bonus.
        string previous = activeBonusChanger.ActivateNewDefendersBonus(bonusId);
        window.view?.UpdateBonusInfo(infoRepository.UpdateBonusInfo(bonusId));
        window.view?.UpdateBonusInfo(infoRepository.UpdateBonusInfo(previous));
    }
}

public delegate void DefendersActiveBonusInfoChangedDelegate(IDefendersBonusInfo info);

/// <summary>Tells which bonus the gate uses now.</summary>
public interface IDefendersActiveBonusInfoProvider
{
    event DefendersActiveBonusInfoChangedDelegate OnActiveBonusInfoChanged;

    IDefendersBonusInfo bonusInfo { get; }
}

public sealed class DefendersActiveBonusInfoProvider : ObjectUnderProfiler, IDefendersActiveBonusInfoProvider
{
    private readonly IDefendersBonusInfoRepository infoRepository;
    private readonly IDefendersActiveBonus activeBonus;

    public DefendersActiveBonusInfoProvider(IDefendersBonusInfoRepository infoRepository, IDefendersActiveBonus activeBonus)
    {
        (this.infoRepository, this.activeBonus) = (infoRepository, activeBonus);
        activeBonus.OnActiveBonusChanged += () => OnActiveBonusInfoChanged?.Invoke(bonusInfo); // both live as long
    }

    public event DefendersActiveBonusInfoChangedDelegate? OnActiveBonusInfoChanged;

    /// <summary>
    /// Looked up at each read, so it matches the active id of that moment; the event hands out the
    /// result of the same lookup.
    /// </summary>
    public IDefendersBonusInfo bonusInfo => infoRepository.GetInfoFor(activeBonus.bonusId);
}
