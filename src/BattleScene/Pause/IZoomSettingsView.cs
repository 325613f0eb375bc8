/*
 * Describes the zoom window to its controller: clicks come out as events, and the buttons' states
 * go in through the setters.
 */
namespace Viruzurive.BattleScene.Pause;

public interface IZoomSettingsView
{
    event Action OnIncreaseButtonClicked;
    event Action OnDecreaseButtonClicked;
    event Action OnAcceptButtonClicked;
    event Action OnDestroyed;

    void Open();
    void Close();
    void SetIncreaseEnabled(bool enabled);
    void SetDecreaseEnabled(bool enabled);
}
