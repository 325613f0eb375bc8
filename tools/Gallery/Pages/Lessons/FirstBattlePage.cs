using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages.Lessons;

/// <summary>A new player's first battle, with its lesson. When only a picture is taken, the page plays by itself.</summary>
public sealed class FirstBattlePage : GamePage
{
    public override string name => "lesson-first-battle";
    public override float seconds => 12;
    protected override bool isNewPlayer => true;

    protected override void Play(Stage stage)
    {
        if (!isHeard)
            _ = new LessonPupil(stage);
    }
}
