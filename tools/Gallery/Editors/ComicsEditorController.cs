/*
 * Builds a column with a button for each story, and buttons to play and stop. Choosing a story
 * only remembers and marks it; the play button then has the provider load a controller for it and
 * shows that. Both call OnStopButton first, so they start from a released provider and a stopped
 * playlist.
 */
using Viruzurive.PlayerView.Messages.Comics;

namespace Viruzurive.Gallery.Editors;

/// <summary>Lists all stories, and plays or stops the chosen one.</summary>
public sealed class ComicsEditorController : Component
{
    private const float Width = 190,
        RowHeight = 32;

    private readonly Dictionary<IComicsStory, Button> rows = [];

    public required IComicsRepository stories { get; init; }
    public required ComicsControllerProvider tellers { get; init; }
    public required IAudioPlayer audioPlayer { get; init; }

    public IComicsStory? currentStory { get; private set; }

    public void ChooseStory(IComicsStory story)
    {
        OnStopButton();
        currentStory = story;
        foreach ((IComicsStory other, Button row) in rows)
            row.ShowChosen(other == story);
    }

    public void OnPlayButton()
    {
        // Pressing Play while a story runs therefore starts it anew.
        OnStopButton();
        if (currentStory is not null)
            tellers.LoadControllerFor(currentStory, static teller => teller.Show(closable: false));
    }

    /// <summary>Stops the story, even one whose pictures are still being drawn.</summary>
    public void OnStopButton()
    {
        tellers.Release();
        audioPlayer.StopPlayList();
    }

    protected override void Created()
    {
        Column column = transform.AddColumn(4, "Stories");
        column.growsHigh = true;
        column.rectangle.Pin(new(0, 1), new(8, -8), new(Width, RowHeight));
        for (int i = 0; i < stories.totalStories; i++)
        {
            // Declared inside the loop, so that each button's action captures its own story and
            // not a shared variable.
            IComicsStory story = stories.GetByIndex(i);
            rows[story] = column.transform.AddTool(story.id, () => ChooseStory(story)).Taking(height: RowHeight);
        }
        column.transform.AddTool("Play", OnPlayButton, "Play").Taking(height: RowHeight);
        column.transform.AddTool("Stop", OnStopButton, "Stop").Taking(height: RowHeight);
        // Comes after the loop, because ChooseStory marks the rows that are made there. From here
        // on currentStory is set, and Play has something to show.
        ChooseStory(stories.GetByIndex(0));
    }
}
