namespace Viruzurive.BattleScene.Controls;

/// <summary>Waits while a lesson moves the unit.</summary>
public sealed class ControlTutorial : Control;
