namespace Viruzurive.Game.Metagame.Profile.Accounts;

/// <param name="selected">False when the player chose none.</param>
public delegate void ProfileSelectedDelegate(bool selected, string? selectedUserId, string? rejectedUserId);
