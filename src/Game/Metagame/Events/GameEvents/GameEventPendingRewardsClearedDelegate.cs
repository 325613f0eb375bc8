namespace Viruzurive.Game.Metagame.Events.GameEvents;

/// <param name="rewards">Bars and stages.</param>
public delegate void GameEventPendingRewardsClearedDelegate(string eventId, IReadOnlyList<KeyValuePair<int, int>> rewards);
