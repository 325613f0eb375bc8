using Viruzurive.Metagame.City.Screen;

namespace Viruzurive.Metagame.Tower;

public sealed class TowerWelcomeController(TowerWelcomeModel model, ITowerWelcomeViewLoader viewLoader) : ObjectUnderProfiler, ITowerWelcomeController
{
    private ITowerWelcomeView? view;
    private bool isActive;

    public event Action? OnTowerStarted;
    public event Action? OnTowerFreeEntranceUnlocked;

    public bool towerRunning => model.towerRunning;
    public bool towerFreeEntranceUnlocked => model.freeEntranceUnlocked;

    public void Activate(Action? activated)
    {
        if (view is not null) Show(view, activated);
        else viewLoader.LoadView(loaded =>
        {
            if (loaded is null) activated?.Invoke();
            else Show(view ?? Connect(loaded), activated);
        });
    }

    private ITowerWelcomeView Connect(ITowerWelcomeView loaded)
    {
        view = loaded;
        loaded.OnStartTower += model.StartTower;
        loaded.OnViewClosed += () => isActive = false;
        model.OnTowerStarted += Enter;
        model.OnResourceStartPriceChanged += PriceChanged;
        return loaded;
    }

    private void Show(ITowerWelcomeView shown, Action? activated)
    {
        isActive = true;
        shown.SetStartPrice(model.towerStartPriceInResources, model.towerStartPriceInMoney);
        shown.Open();
        activated?.Invoke();
    }

    private void PriceChanged(int price)
    {
        view!.SetStartPrice(price, model.towerStartPriceInMoney);
        if (price == 0) OnTowerFreeEntranceUnlocked?.Invoke();
    }

    private void Enter()
    {
        if (!isActive) return;   // paid after he had left: the tower waits
        view!.Close();
        OnTowerStarted?.Invoke();
    }
}
