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

    /// <summary>Comes over to its cell from another one in so many seconds.</summary>
    void ComeFrom(GridPosition from, float seconds)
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
