namespace orvel.game;

/// <summary>
/// How far one carriage has come: it speeds up, cruises and brakes. A train that has won does not brake, and from the cell
/// before the station on it only gets faster.
/// </summary>
/// <param name="cells">The way of the whole train.</param>
/// <param name="toStation">Cells beyond that into the station; 0 for a train that stops.</param>
internal sealed class CarriageRide(int cells, float toStation, float delay)
{
    /// <summary>Cells a second, each second.</summary>
    private const float Acceleration = 6;

    /// <summary>A long frame slows the train down, or it would jump over cells.</summary>
    private const float LongestStep = 0.05f;

    private readonly float _maxSpeed = cells < 2 ? 1.5f : 2;
    private float _time = -delay;
    private float _speed;

    /// <summary>Cells from where it stood.</summary>
    public float Distance { get; private set; }

    public float SpeedShare => _speed / _maxSpeed;

    public bool HasStarted => _time > 0;

    public bool IsOver { get; private set; }

    public void Update(float deltaTime)
    {
        var step = HasStarted ? Math.Min(deltaTime, LongestStep) : deltaTime;
        _time += step;
        if (!HasStarted) return;
        if (toStation > 0) RunIn(step);
        else RunAndStop();
    }

    private void RunIn(float step)
    {
        _speed += Acceleration * step;
        if (Distance < cells) _speed = Math.Min(_speed, _maxSpeed);
        Distance = Math.Min(Distance + (_speed * step), cells + toStation);
        IsOver = Distance >= cells + toStation;
    }

    /// <summary>Even one cell is long enough to reach the top speed.</summary>
    private void RunAndStop()
    {
        var ease = _maxSpeed / Acceleration;
        var left = cells == 0 ? 0 : Math.Max(ease + (cells / _maxSpeed) - _time, 0);
        _speed = Math.Min(_maxSpeed, Acceleration * Math.Min(_time, left));
        if (left < ease) Distance = cells - (Acceleration * left * left / 2);
        else if (_time < ease) Distance = Acceleration * _time * _time / 2;
        else Distance = _maxSpeed * (_time - (ease / 2));
        IsOver = left == 0;
    }
}
