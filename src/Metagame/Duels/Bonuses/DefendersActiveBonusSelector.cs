using Viruzurive.Player.Duels.Bonuses;

namespace Viruzurive.Metagame.Duels.Bonuses;

public delegate void DefendersActiveBonusSelectorOpened();

public delegate void DefendersActiveBonusSelectorClosed();

/// <summary>Lets the player choose what his gate uses.</summary>
public interface IDefendersActiveBonusSelector
{
    event DefendersActiveBonusSelectorOpened OnOpened;
    event DefendersActiveBonusSelectorClosed OnClosed;

    void Show();
}

public sealed class DefendersActiveBonusSelector(
    IDefendersBonusInfoRepository infoRepository, IDefendersActiveBonusChanger activeBonusChanger, IDefendersBonusInfoDisplay infoDisplay, ViewLoader<IDefendersBonusView> viewLoader)
    : ObjectUnderProfiler, IDefendersActiveBonusSelector
{
    private IDefendersBonusView? view;

    public event DefendersActiveBonusSelectorOpened? OnOpened;
    public event DefendersActiveBonusSelectorClosed? OnClosed;

    public void Show()
    {
        if (view is not null)
        {
            // The player may have another place since.
            foreach (IDefendersBonusInfo info in infoRepository.bonusesInfo) view.UpdateBonusInfo(infoRepository.UpdateBonusInfo(info.shortInfo!.bonusId));
            Open(view);
            return;
        }
        viewLoader.LoadView(loaded =>
        {
            if (loaded is null || view is not null) return;
            view = loaded;
            loaded.OnBonusClicked += ProcessBonusSelection;
            loaded.OnViewClosed += () => OnClosed?.Invoke();
            foreach (IDefendersBonusInfo info in infoRepository.bonusesInfo) infoRepository.UpdateBonusInfo(info.shortInfo!.bonusId);
            loaded.FillWith(infoRepository.bonusesInfo);
            Open(loaded);
        });
    }

    /// <summary>What the gate has, but doesn't use, it uses from now on. Anything else is explained.</summary>
    private void ProcessBonusSelection(string bonusId)
    {
        if (infoRepository.GetShortInfoFor(bonusId) is not { canActivateBonus: true, bonusActive: false })
        {
            infoDisplay.ShowBonusInfo(bonusId);
            return;
        }
        string previous = activeBonusChanger.ActivateNewDefendersBonus(bonusId);
        view?.UpdateBonusInfo(infoRepository.UpdateBonusInfo(bonusId));
        view?.UpdateBonusInfo(infoRepository.UpdateBonusInfo(previous));
    }

    private void Open(IDefendersBonusView opened)
    {
        opened.Open();
        OnOpened?.Invoke();
    }
}

public delegate void DefendersActiveBonusInfoChangedDelegate(IDefendersBonusInfo info);

/// <summary>What the gate uses now.</summary>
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
        activeBonus.OnActiveBonusChanged += () => OnActiveBonusInfoChanged?.Invoke(bonusInfo);   // both live as long
    }

    public event DefendersActiveBonusInfoChangedDelegate? OnActiveBonusInfoChanged;

    public IDefendersBonusInfo bonusInfo => infoRepository.GetInfoFor(activeBonus.bonusId);
}
