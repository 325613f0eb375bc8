using Viruzurive.Core.Device;
using Viruzurive.Metagame.BattleSetup.RegimeEnd;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Tower;

namespace Viruzurive.Metagame.Tower;

/// <summary>What the tower does by itself when the player comes into the town.</summary>
public interface ITowerController
{
    /// <summary>Shows the next floor after a won one.</summary>
    void ReturnToCityScreen(Action? shown);

    /// <summary>Gives the reward of a climb that has ended, if there is one.</summary>
    void TryGiveReward(Action? rewardReceived);
}

/// <summary>Tells lessons what happens in the tower.</summary>
public interface ITowerHandler
{
    /// <summary>Raised when the player sees the next floor and one of his heroes has fallen.</summary>
    event Action OnHeroKilled;

    bool towerRunning { get; }
}

/// <summary>Tells lessons that the player is in a climb that began above the first floor.</summary>
public interface ITowerSavedStepCheckHandler
{
    event Action OnTowerStartFromSavedStep;
}

/// <summary>The tower's door: it leads to the next floor, or to the beginning of a climb.</summary>
public sealed class TowerActionController : ObjectUnderProfiler, ICityBuilderActionController, ITowerHandler, ITowerController
{
    private readonly TowerActionModel model;
    private readonly ITowerWelcomeController welcomeController;
    private readonly ITowerLadderController ladderController;
    private readonly IBattleRegimeEndController endController;
    private readonly IAudioPlayer audioPlayer;
    private readonly SceneObject? towerMarker;

    public event Action? OnHeroKilled;

    /// <param name="towerMarker">Shown while there is something for the player. None where there is no town.</param>
    public TowerActionController(
        TowerActionModel model,
        ITowerWelcomeController welcomeController,
        ITowerLadderController ladderController,
        IBattleRegimeEndController endController,
        IAudioPlayer audioPlayer,
        SceneObject? towerMarker
    )
    {
        (this.model, this.welcomeController, this.ladderController) = (model, welcomeController, ladderController);
        (this.endController, this.audioPlayer, this.towerMarker) = (endController, audioPlayer, towerMarker);
        ShowMarker(model.towerRunning || model.endAutoRun || model.freeEntranceUnlocked);
        welcomeController.OnTowerStarted += () =>
        {
            ShowMarker(true);
            ladderController.Activate(null);
            model.TryNotifyStartFromSavedStep();
        };
        welcomeController.OnTowerFreeEntranceUnlocked += () => ShowMarker(true);
    }

    public CityBuilderAction action => CityBuilderAction.Tower;
    public bool towerRunning => model.towerRunning;

    public void ShowView(string sourceName)
    {
        audioPlayer.PlaySound("open_tower_citybuilder");
        // The reward is given before a new climb can begin, since that would overwrite it.
        if (model.endAutoRun)
            TryGiveReward(null);
        else if (!model.towerRunning)
            welcomeController.Activate(null);
        else
        {
            ladderController.Activate(null);
            model.TryNotifyStartFromSavedStep();
            TellOfFallen();
        }
    }

    public void ReturnToCityScreen(Action? shown)
    {
        if (!model.ladderAutoRun)
        {
            shown?.Invoke();
            return;
        }
        model.ladderAutoRun = false;
        model.TryNotifyStartLevelChange(() =>
        {
            ladderController.Activate(shown);
            TellOfFallen();
        });
    }

    public void TryGiveReward(Action? rewardReceived)
    {
        if (!model.endAutoRun)
        {
            rewardReceived?.Invoke();
            return;
        }
        ShowMarker(model.freeEntranceUnlocked);
        endController.Activate(() =>
        {
            ShowMarker(model.towerRunning || model.freeEntranceUnlocked); // a climb that was paid for meanwhile has begun
            rewardReceived?.Invoke();
        });
    }

    private void TellOfFallen()
    {
        if (model.heroesKilled)
            OnHeroKilled?.Invoke();
    }

    private void ShowMarker(bool shown)
    {
        if (towerMarker is not null)
            towerMarker.active = shown;
    }
}

/// <summary>The state of the player's run between two visits to the tower.</summary>
public sealed class TowerActionModel(
    ITowerStorage towerStorage,
    ITowerFreeEntrance freeEntrance,
    IMessageDialog messageDialog,
    IInterpreter interpreter
) : ObjectUnderProfiler, ITowerSavedStepCheckHandler
{
    public event Action? OnTowerStartFromSavedStep;

    public bool towerRunning => towerStorage.isTowerStarted;
    public bool freeEntranceUnlocked => freeEntrance.unlocked;
    public bool ladderAutoRun
    {
        get => towerStorage.returnToLadderScreen;
        set => towerStorage.returnToLadderScreen = value;
    }
    public bool endAutoRun => towerStorage.isTowerFinished;
    public bool heroesKilled => towerStorage.GetKilledHeroes().Count > 0;

    /// <summary>Tells the player that later climbs begin higher up, if the last victory has brought that.</summary>
    /// <param name="completed">Called when he has read the message, or at once when there is none.</param>
    public void TryNotifyStartLevelChange(Action completed)
    {
        if (!towerStorage.startLevelChanged)
        {
            completed();
            return;
        }
        towerStorage.startLevelChanged = false;
        messageDialog.ShowMessage(
            TowerRun.TellNewStart(towerStorage, interpreter.Translate("default/ID_TOWER_START_LEVEL_CHANGED")),
            completed
        );
    }

    public void TryNotifyStartFromSavedStep()
    {
        if (towerStorage.towerStartLevel >= 1)
            OnTowerStartFromSavedStep?.Invoke();
    }
}
