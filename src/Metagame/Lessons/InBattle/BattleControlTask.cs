using System.Globalization;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleScene;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.Metagame.Lessons.InBattle;

/// <summary>Hands the battle to the lesson, or back to the players.</summary>
/// <param name="parameters">
/// Whether the camera may be moved, whether everybody plays for himself, whether the camera goes somewhere, to which cell, and how many
/// cells high the picture is; 10 leads back to what the player has chosen.
/// </param>
[TutorialTask("Battle", "Battle Control")]
public sealed class BattleControlTask(IGameServicesProvider services, string parameters) : BattleTask(services)
{
    private const float ZoomSeconds = .9f;

    public override void HandleUserActions()
    {
        string[] pieces = Split(parameters);
        if (pieces.Length < 4)
            pieces = ["0", "0", "0", "0,0"];
        bool allowUnitControl = IsOn(pieces[1]);
        battleLogicStatusProvider.EnableTutorialController(!allowUnitControl);
        battleLogicStatusProvider.AllowGameCameraControl(IsOn(pieces[0]));
        if (allowUnitControl)
            GameService.AvailableActionsHelper.EnableAll();
        else
            GameService.AvailableActionsHelper.DisableAll();
        if (IsOn(pieces[2]))
            battleLogicStatusProvider.DoCameraFocus(IntVector2.ParseShortString(pieces[3]));
        if (pieces.Length > 4)
            scene.gameCamera.ZoomTo(float.Parse(pieces[4], CultureInfo.InvariantCulture), Easing.InOutSine, ZoomSeconds, null);
        Complete();
    }
}

/// <summary>Waits until whoever speaks has been clicked.</summary>
[TutorialTask("Battle", "Tap Anywhere")]
public sealed class BattleTapAnywhereTask(IGameServicesProvider services) : BattleTask(services)
{
    public override void HandleUserActions() => battleLogicStatusProvider.PopupEvent += OnPopupClick;

    public override void IgnoreUserActions() => battleLogicStatusProvider.PopupEvent -= OnPopupClick;

    private void OnPopupClick()
    {
        TellBegun();
        Complete();
    }
}
