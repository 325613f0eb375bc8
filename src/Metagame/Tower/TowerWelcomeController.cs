/*
 * Stands between `TowerWelcomeModel` and the window in which a climb is bought. `Activate` opens
 * the window with fresh prices and prizes, a click in it goes to `StartTower` of the model, and
 * the model's event comes back to `Enter`, which closes the window and passes the news on. The
 * model's `isPlayerAtDoor` is kept here: it rises in `Show` and falls when the window closes.
 */
using Viruzurive.Metagame.City.Screen;

namespace Viruzurive.Metagame.Tower;

public sealed class TowerWelcomeController : ObjectUnderProfiler, ITowerWelcomeController
{
    private readonly TowerWelcomeModel model;
    private readonly KeptView<ITowerWelcomeView> window;

    public event Action? OnTowerStarted;
    public event Action? OnTowerFreeEntranceUnlocked;

    public TowerWelcomeController(TowerWelcomeModel model, ITowerWelcomeViewLoader viewLoader)
    {
        (this.model, window) = (model, new(viewLoader.LoadView));
        // The listeners are added before the window is first opened, since a run can also start without it.
        model.OnTowerStarted += Enter;
        model.OnResourceStartPriceChanged += PriceChanged;
    }

    public bool towerRunning => model.towerRunning;
    public bool towerFreeEntranceUnlocked => model.freeEntranceUnlocked;

    public void Activate(Action? activated) => window.Use(shown => Show(shown, activated), Connect, missing: activated);

    private void Connect(ITowerWelcomeView loaded)
    {
        loaded.OnStartTower += model.StartTower;
        // `Close` of the view raises this event too, so the flag has already fallen when `Enter`
        // raises `OnTowerStarted`.
        loaded.OnViewClosed += () => model.isPlayerAtDoor = false;
    }

    private void Show(ITowerWelcomeView shown, Action? activated)
    {
        model.isPlayerAtDoor = true;
        shown.SetStartPrice(model.towerStartPriceInResources, model.towerStartPriceInMoney);
        shown.SetPrizes(model.prizes);
        shown.Open();
        activated?.Invoke();
    }

    private void PriceChanged(int price)
    {
        // Without a loaded window there is nothing to update: `Show` asks the model for the prices
        // at each opening.
        window.view?.SetStartPrice(price, model.towerStartPriceInMoney);
        if (price == 0)
            OnTowerFreeEntranceUnlocked?.Invoke();
    }

    private void Enter()
    {
        if (!model.isPlayerAtDoor)
            return; // paid after he had left: the tower waits
        window.view!.Close();
        OnTowerStarted?.Invoke();
    }
}
