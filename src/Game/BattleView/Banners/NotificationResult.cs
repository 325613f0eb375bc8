namespace Viruzurive.Game.BattleView.Banners;

/// <summary>The word that ends a battle.</summary>
public sealed class NotificationResult : NotificationBase;
