/*
 * Puts two tutorial popups on one canvas, each made from its own view path. The page fills in
 * their texts and opens them itself, so no lesson has to be played to reach them.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.Windows;
using Viruzurive.Metagame.Lessons.InBattle;
using Viruzurive.Metagame.Lessons.Messages;
using Viruzurive.Player.Lessons;

namespace Viruzurive.Gallery.Pages.Lessons;

/// <summary>
/// Both teachers with speech bubbles of the largest size: the professor, who teaches in battles, and Osbert, who teaches everywhere else.
/// </summary>
public sealed class TeachersPage : WindowPage
{
    public override string name => "teachers";

    protected override void Open(Stage stage, Transform canvas)
    {
        BigTutorPopup professor = Make<BigTutorPopup>(stage, "Metagame/UI/Tutorial/BigTutorPopup", canvas);
        professor.textField.text = Localization.Loc("tutorial/ID_FIRST_8");
        professor.Open();
        // Done after Open, so the small hand ends up hidden whatever opening does to it.
        professor.tutor_hand_small.sceneObject.active = false;
        TextWithImageTutorialPopup osbert = Make<TextWithImageTutorialPopup>(
            stage,
            "Metagame/UI/Tutorial/TextWithImageTutorialPopup",
            canvas
        );
        // The portrait is set by a component added to the popup's image object, which takes it by
        // its atlas path.
        osbert.image.sceneObject.Add<LentPicture>().Show("Atlas/HeroAvatars/osbert");
        osbert.withImageMessage.text = Localization.Loc("tutorial/ID_STEPS_12");
        osbert.SetAlign(TutorialMessageAnchor.CenterMiddle, Vector2.Zero);
        osbert.Open();
    }
}
