namespace Viruzurive.Core.Device.Alerts;

/// <param name="buttons">The positive one, the negative one, the neutral one, as many as there are.</param>
internal sealed record AlertInfo(string title, string message, string[] buttons, string tag);
