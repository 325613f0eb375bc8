namespace Viruzurive.Game.Core.Device;

/// <param name="response">The text, or what went wrong.</param>
public delegate void WebRequestFinishedDelegate(bool success, string? response);
