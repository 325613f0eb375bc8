/*
 * Connects the boosters' window with the model: purchases go from the window to the model, and the
 * model reports bought boosters back. Activate leads to OnStartBattle with the model's pack,
 * either by the player's click or at once if there is no window.
 */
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
    private readonly KeptView<IBoostersView> window = new(viewLoader.LoadView);

    public event Action<IBoostersPack>? OnStartBattle;

    public bool CanBeActivatedForProvince(int provinceId) => model.CanBeActivatedForProvince(provinceId);

    /// <summary>Opens the boosters' window. If it can't be loaded, the battle begins without it.</summary>
    public void Activate() => window.Use(Show, Connect, missing: () => OnStartBattle?.Invoke(model.boostersPack));

    /// <summary>
    /// Must run once for each loaded window, since a second run would raise OnStartBattle twice for
    /// one click.
    /// </summary>
    private void Connect(IBoostersView loaded)
    {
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
        // Comes before filling the window, because it may unlock a booster that would otherwise
        // still be shown as locked.
        model.OnBoostersShown();
        shown.FillWith(model.GetBoostersViewInfos());
    }
}
