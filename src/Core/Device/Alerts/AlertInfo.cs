namespace Viruzurive.Core.Device.Alerts;

/// <param name="buttons">The texts of the buttons: the positive one, then the negative and the neutral one, if there are any.</param>
internal sealed record AlertInfo(string title, string message, string[] buttons, string tag);
