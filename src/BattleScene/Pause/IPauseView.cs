namespace Viruzurive.BattleScene.Pause;

public interface IPauseView : IMusicSettingsView
{
    event Action OnSurrenderButtonClicked;
    event Action OnZoomButtonClicked;
    event Action OnFastMoveClicked;
    event Action<IWidget> OnClosed;
    event Action OnDestroyed;

    void SetFastMoveButton(bool isOn);
    void SetSurrenderButton(bool isAllowed);
    void Open();
    void Close();
    void EnableGladiatorMode();
}
