namespace Viruzurive.Game.Core.Device.Alerts;

/// <param name="buttonName">The text of the button that closed it.</param>
public delegate void OnAlertDialogClosedDelegate(string buttonName);
