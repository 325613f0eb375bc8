namespace Viruzurive.Metagame.BattleSetup.Boosters;

/// <summary>Offers boosters between the confirmation of an attack and the battle.</summary>
public interface IBoostersController
{
    event Action<IBoostersPack> OnStartBattle;

    bool CanBeActivatedForProvince(int provinceId);
    void Activate();
}

public sealed class BoostersController(IBoostersViewLoader viewLoader, IBoostersModel model) : ObjectUnderProfiler, IBoostersController
{
    private IBoostersView? view;

    public event Action<IBoostersPack>? OnStartBattle;

    public bool CanBeActivatedForProvince(int provinceId) => model.CanBeActivatedForProvince(provinceId);

    public void Activate()
    {
        if (view is not null) Show(view);
        else
            viewLoader.LoadView(loaded =>
            {
                // Without the window the battle has to begin all the same.
                if (loaded is null) OnStartBattle?.Invoke(model.boostersPack);
                else
                {
                    if (view is null) Connect(loaded);
                    Show(loaded);
                }
            });
    }

    private void Connect(IBoostersView loaded)
    {
        view = loaded;
        loaded.OnBuyBooster += model.BuyBooster;
        loaded.OnStartBattle += () =>
        {
            loaded.CloseInstantly();
            OnStartBattle?.Invoke(model.boostersPack);
        };
        model.OnBoosterBought += loaded.SetBoosterClaimed;
    }

    private void Show(IBoostersView shown)
    {
        shown.Open();
        model.OnBoostersShown();
        shown.FillWith(model.GetBoostersViewInfos());
    }
}
