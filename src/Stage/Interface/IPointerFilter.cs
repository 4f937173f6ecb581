using System.Numerics;

namespace Stage;

/// <summary>Decides for the graphics of its object which points, in pixels of the window, catch the pointer.</summary>
public interface IPointerFilter
{
    bool Catches(Vector2 position);
}
