namespace orvel.game;

/// <summary>
/// What the engine asks of the view of a piece, an obstacle or an addition.
/// Like all views of the board it only shows: every operation may be left out and then shows nothing.
/// </summary>
public interface IItemView
{
    /// <summary>The object that actions and flights run on; none without a scene.</summary>
    SceneObject? Object => null;

    /// <summary>Put before the names of the view's animations.</summary>
    string AnimPrefix => "";

    /// <summary>Lets the board's outline clip the view, or no longer; 0 is its own depth.</summary>
    void SetMasked(bool masked, float depth)
    {
    }

    /// <summary>Puts the view at a place of the board, in cells, and keeps its depth.</summary>
    void Place(float col, float row)
    {
    }

    /// <summary>Comes into a cell by one step this way, in so many seconds, from wherever it was.</summary>
    void Glide(GridPosition to, Vector2 way, float seconds)
    {
    }

    /// <summary>Changes places with a neighbour, as the one that was dragged or the other.</summary>
    void ShowMoveAnim(bool active, Vector2 direction, float startTime = 0)
    {
    }

    /// <summary>Rises against the flow.</summary>
    void ShowBubbleMove(Vector2 direction, float startTime)
    {
    }

    /// <summary>Puts the view back at its cell.</summary>
    void ResetPosition()
    {
    }

    void ShowAnim(string name, bool loop = false, float startTime = 0, bool setUpPose = false)
    {
    }

    void AddAnim(string name, bool loop = false, float delay = 0)
    {
    }

    /// <summary>Shows the model's new hit points: a broken layer or its death.</summary>
    void OnHPChange()
    {
    }

    /// <summary>Flies towards the level target of this index; -1 is no target.</summary>
    void ShowCollectAnim(int targetIndex)
    {
    }
}
