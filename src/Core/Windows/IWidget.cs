namespace Viruzurive.Core.Windows;

/// <summary>A window, dialog or full screen as the manager of the stack sees it.</summary>
public interface IWidget
{
    event Action<IWidget> OnFullyOpened;
    event Action<IWidget> OnStartClosing;
    event Action<IWidget> OnClosed;

    State state { get; }
    bool ignoreByBackButtonClose { get; }
    bool fadeBack { get; }
    bool singleMode { get; }
    bool closeOnBackgroundClick { get; }

    void Close();

    /// <summary>Called for the top window when the back key is pressed.</summary>
    void GoBack() => Close();
    void CloseInstantly();
    void MoveBackground();
    void MoveForeground();
    void SetSiblingLevel(int level);
    void Hide();
    void Unhide();
}
