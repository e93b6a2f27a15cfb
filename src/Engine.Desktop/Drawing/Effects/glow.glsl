// How much light is added, in x: 0 leaves the picture as it is.
uniform vec4 power;

vec4 shade(vec2 uv, vec4 tint) {
  vec4 color = pixel(uv) * tint;
  return vec4(color.rgb * (1.0 + power.x), color.a);
}
