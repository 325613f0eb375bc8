using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages.Lessons;

/// <summary>What a new player sees first. For a picture somebody plays it.</summary>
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
