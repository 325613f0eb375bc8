using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleScene.Status;
using Viruzurive.BattleView;

namespace Viruzurive.BattleScene.Pause;

/// <summary>The battle's pause.</summary>
public interface IPauseController
{
    /// <summary>Raised when the pause window has closed and the battle goes on.</summary>
    event Action OnViewClosed;

    /// <summary>Whether the pause window is open. This also holds while the player sets the zoom.</summary>
    bool isShown { get; }

    void Show();
    void Hide();

    /// <summary>Hides the surrender button in a battle that the player only watches.</summary>
    void EnableGladiatorMode();
}

/// <summary>
/// Holds the battle while the pause window is open, and also while the player sets the zoom from there. A battle with a time limit for
/// turns goes on behind the window.
/// </summary>
public sealed class PauseController : MusicSettingsController, IPauseController
{
    private readonly IPauseView view;
    private readonly IPauseModel model;
    private IZoomSettingsController? zoomSettingsController;
    private IQuestionDialog? questionDialog;
    private IMessageDialog? messageDialog;
    private IBattleLogicStatusProvider? battleLogicStatusProvider;
    private bool isOpen,
        hasLocked,
        hasGivenUp;
    private Action followUp; // when the window has closed

    public PauseController(IPauseView view, IPauseModel model)
    {
        (this.view, this.model, followUp) = (view, model, GoOn);
        view.OnSurrenderButtonClicked += Surrender;
        view.OnZoomButtonClicked += SetZoom;
        view.OnFastMoveClicked += SwitchFastMove;
        view.OnClosed += Closed;
        view.OnDestroyed += Leave;
        InitializeMusic();
        PushFastMove();
    }

    public event Action? OnViewClosed;

    public bool isShown { get; private set; }

    protected override IMusicSettingsView musicSettingsView => view;
    protected override IMusicSettingsModel musicSettingsModel => model;

    public void SetQuestionDialog(IQuestionDialog dialog) => questionDialog = dialog;

    public void SetMessageDialog(IMessageDialog dialog) => messageDialog = dialog;

    public void SetZoomSettingsController(IZoomSettingsController controller) => zoomSettingsController = controller;

    /// <summary>Sets the status of the current battle; each battle has its own.</summary>
    public void SetBattleLogicStatusProvider(IBattleLogicStatusProvider provider) => battleLogicStatusProvider = provider;

    public void Show()
    {
        if (!isShown)
        {
            isShown = true;
            hasLocked = BattleInjection.current?.turnTimeoutLimitMode != true;
            if (hasLocked)
                battleLogicStatusProvider?.LockBattleLogic();
            battleLogicStatusProvider?.ResetBattleStatus();
            view.SetMusicButton(model.musicStatus);
            view.SetSoundsButton(model.soundsStatus);
            view.SetFastMoveButton(model.fastMove);
            view.SetSurrenderButton(model.canSurrender);
            view.SetBattle(hasLocked);
        }
        isOpen = true;
        if (!hasGivenUp)
            followUp = GoOn;
        view.Open();
    }

    public void Hide()
    {
        if (isShown)
            view.Close();
    }

    public void EnableGladiatorMode() => view.EnableGladiatorMode();

    private void Closed(IWidget closed)
    {
        isOpen = false;
        followUp();
    }

    private void GoOn()
    {
        isShown = false;
        OnViewClosed?.Invoke();
        if (hasLocked)
            battleLogicStatusProvider?.UnlockBattleLogic();
    }

    private void SwitchFastMove()
    {
        model.fastMove = !model.fastMove;
        view.SetFastMoveButton(model.fastMove);
        PushFastMove();
    }

    private void PushFastMove()
    {
        if (SceneManager.Get is not null)
            GameService.FastMove = model.fastMove;
    }

    private void Surrender()
    {
        if (hasGivenUp)
            return; // the button can still be pressed while the window closes
        if (!model.canSurrender)
        {
            messageDialog?.ShowMessageId("settings/ID_SURRENDER_NOT_ALLOWED", null);
            return;
        }
        questionDialog?.ShowWarningId("settings/ID_SURRENDER_QUESTION", isSure =>
        {
            if (!isSure)
                return;
            (hasGivenUp, followUp) = (true, GiveUp);
            // The pause window may have closed while the player was asked; then there is no closing to wait for.
            if (isOpen)
                view.Close();
            else
                GiveUp();
        });
    }

    // Leaves the battle. It is no longer held by then, so that it ends like any other.
    private void GiveUp()
    {
        if (isShown)
            GoOn();
        hasGivenUp = false;
        BattleInjection.current?.InterruptBattle();
    }

    private void SetZoom()
    {
        if (hasGivenUp)
            return;
        followUp = () => zoomSettingsController?.Activate(this);
        view.Close();
    }

    private void Leave()
    {
        view.OnSurrenderButtonClicked -= Surrender;
        view.OnZoomButtonClicked -= SetZoom;
        view.OnFastMoveClicked -= SwitchFastMove;
        view.OnDestroyed -= Leave;
        view.OnClosed -= Closed;
    }
}
